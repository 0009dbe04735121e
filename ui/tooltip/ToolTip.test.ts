import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createElement, type ComponentProps } from 'react';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { fetchData, saveData } from '@/core/storage/storage';
import { ToolTip } from './ToolTip';
import { markToolTipViewed } from './viewedToolTips';

const storeRecord = (record: unknown) => saveData(STORAGE_KEYS.TOOLTIP_VIEWED, record);
const storedRecord = () => fetchData(STORAGE_KEYS.TOOLTIP_VIEWED);

function renderToolTip(props: Partial<ComponentProps<typeof ToolTip>> = {}) {
  const steps: string[] = [];
  render(
    createElement(ToolTip, {
      name: 'WALLET_BALANCE_FTUE',
      text: 'Hint',
      showTooltip: true,
      setShowTooltip: (show) => steps.push(`show ${show}`),
      onClose: () => steps.push('onClose'),
      ...props,
    }),
  );
  return steps;
}

test('hints that close at the same moment are all remembered', async () => {
  await storeRecord({ EDIT_PROFILE_TOOLTIP: true });
  await Promise.all([markToolTipViewed('WALLET_BALANCE_FTUE'), markToolTipViewed('TOGGLE_AVAILABILITY')]);
  expect(await storedRecord()).toEqual({
    EDIT_PROFILE_TOOLTIP: true,
    WALLET_BALANCE_FTUE: true,
    TOGGLE_AVAILABILITY: true,
  });
});

test('a viewed hint hides itself without counting as closed', async () => {
  await storeRecord({ WALLET_BALANCE_FTUE: true });
  const steps = renderToolTip();
  // Not for a moment, however long a busy phone takes to look.
  expect(screen.queryByText('Hint')).toBeNull();
  await waitFor(() => expect(steps).toEqual(['show false']));
});

test('a hint that ignores the backdrop closes by its button, and replaces an unreadable record', async () => {
  await storeRecord('{broken');
  const steps = renderToolTip({ dismissOnBackdropPress: false });

  fireEvent.press(await screen.findByText('Hint'));
  expect(steps).toEqual([]);

  fireEvent.press(screen.getByRole('button', { name: 'Close hint' }));
  expect(steps).toEqual(['onClose', 'show false']);
  await waitFor(async () => expect(await storedRecord()).toEqual({ WALLET_BALANCE_FTUE: true }));
});
