import {
  use,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CoveredContext } from '../covered';
import type { UiKitTheme } from '../theme';
import { BottomSheetBackdrop } from './BottomSheetBackdrop';
import { BottomSheetHandle } from './BottomSheetHandle';
import { BottomSheetView } from './content';
import { useSheetHost, type HostedSheet } from './contexts';
import { Sheet } from './Sheet';
import type { SnapPoint } from './stops';
import { useBottomSheetBackHandler } from './useBottomSheetBackHandler';
import type { BottomSheetController } from './useModal';

export interface BottomSheetModalProps<Data> {
  ref?: Ref<BottomSheetController<Data>>;
  theme: UiKitTheme;
  title?: string;
  enableBackHandler?: boolean;
  /** Used only without dynamic sizing. */
  snapPoints?: SnapPoint[];
  /** Makes the sheet as tall as its content. */
  enableDynamicSizing?: boolean;
  /** The sheet has closed. */
  onDismiss?: () => void;
  /** The sheet sets off for a stop (0 or more), or has closed (-1). */
  onChange?: (index: number) => void;
  /** A function gets the data of `present`, and draws its own background and bottom padding. */
  children?: ReactNode | ((presented: { data?: Data }) => ReactNode);
}

/** A themed sheet, opened and closed through its `ref` (see `useModal`). It rises and sinks with the keyboard. */
export function BottomSheetModal<Data = unknown>({
  ref,
  theme,
  title,
  enableBackHandler = true,
  snapPoints = ['60%'],
  enableDynamicSizing = false,
  onDismiss,
  onChange,
  children,
}: BottomSheetModalProps<Data>) {
  const insets = useSafeAreaInsets();
  // The index is -1 while the sheet is closing; once it has closed there is no presentation.
  const [presentation, setPresentation] = useState<{ index: number; data?: Data } | null>(null);
  const goTo = (index: number) => setPresentation((current) => current && { ...current, index });
  const index = presentation?.index ?? -1;

  // The host draws it above all screens, so it would lie over the one that came after its own.
  const isCovered = use(CoveredContext);
  if (isCovered && index >= 0) goTo(-1);

  const [controller] = useState<BottomSheetController<Data>>(() => ({
    present: (data) => setPresentation({ index: 0, data }),
    dismiss: () => goTo(-1),
  }));
  useImperativeHandle(ref, () => controller, [controller]);

  const backHandler = useBottomSheetBackHandler(useRef(controller), enableBackHandler);
  const reportIndex = (index: number) => {
    backHandler.onChange(index);
    onChange?.(index);
  };

  // Reported as the sheet sets off, so that a back press during its entrance does not reach the screen.
  const reportStop = useEffectEvent(reportIndex);
  useEffect(() => {
    if (index >= 0) reportStop(index);
  }, [index]);

  if (!presentation) return null;

  const { background, border } = theme.colors;
  const view = (
    <Sheet
      index={index}
      snapPoints={enableDynamicSizing ? undefined : snapPoints}
      backdrop={<BottomSheetBackdrop theme={theme} />}
      backgroundStyle={[
        styles.background,
        { backgroundColor: background, borderColor: border },
        theme.styles?.container,
      ]}
      onRequestIndex={goTo}
      onClosed={() => {
        setPresentation(null);
        reportIndex(-1);
        onDismiss?.();
      }}
    >
      <BottomSheetHandle title={title} theme={theme} />
      {typeof children === 'function' ? (
        children({ data: presentation.data })
      ) : (
        <BottomSheetView
          style={[styles.content, { backgroundColor: background, paddingBottom: insets.bottom }]}
        >
          {children}
        </BottomSheetView>
      )}
    </Sheet>
  );
  return <ShownByHost view={view} dismiss={controller.dismiss} />;
}

function ShownByHost({ view, dismiss }: Omit<HostedSheet, 'id'>) {
  const id = useId();
  const { show, remove } = useSheetHost();
  useLayoutEffect(() => show({ id, view, dismiss }), [show, id, view, dismiss]);
  useLayoutEffect(() => () => remove(id), [remove, id]);
  return null;
}

const styles = StyleSheet.create({
  background: { borderTopLeftRadius: 20, borderTopRightRadius: 20, borderWidth: 1, borderBottomWidth: 0 },
  // Leaves the side borders uncovered.
  content: { marginHorizontal: 1 },
});
