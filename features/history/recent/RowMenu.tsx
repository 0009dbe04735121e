import { MenuComponent } from '../../moderation/menu/MenuComponent';
import { optionsAbout } from '../../moderation/menu/menuOptions';
import { useBlockFeatureEnabled } from '../../moderation/switches';
import { useUnblock } from '../../moderation/useUnblock';
import type { SessionHistoryItem } from '../sessionRows';
import { logMenuOpened, logUnblocked } from './events';
import { showsChatOption } from './rowRules';
import type { RowActions } from './useRowActions';

interface RowMenuProps {
  item: SessionHistoryItem;
  isChatEnabled: boolean;
  actions: RowActions;
}

export function RowMenu({ item, isChatEnabled, actions }: RowMenuProps) {
  const mayBlock = useBlockFeatureEnabled();
  const [unblock] = useUnblock({ onUnblocked: () => logUnblocked(item) });
  const { expert } = item;

  const options = optionsAbout(item.is_blocked, {
    chat: expert && showsChatOption(expert, isChatEnabled) ? () => actions.chat(expert, 0) : undefined,
    report: () => actions.report(item),
    block: mayBlock ? () => actions.block(item) : undefined,
    unblock: () => void unblock(expert?.stream_id, expert?.name),
  });

  return (
    <MenuComponent
      menuOptions={options}
      useFilledTrigger={false}
      onVisibilityChange={(isOpen) => isOpen && logMenuOpened(item)}
    />
  );
}
