import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { FAILURE_LOOK, SUCCESS_LOOK, type NoticeLook } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';

const ERROR_LOOK: NoticeLook = ['Info', FAILURE_LOOK[1], FAILURE_LOOK[2]];
const ABOVE_INPUT = 10;
const IN_OUT_MS = 250;

export type Notices = ReturnType<typeof useNotices>;

/** The screen's snackbars stand above its input, and go when the screen does. */
export function useNotices() {
  const { showSnackbar, hideSnackbar } = useSnackbar();
  const inputHeight = useRef(0);
  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? hideSnackbar : undefined), [isFocused, hideSnackbar]);

  const show = (message: string, look: NoticeLook) =>
    showSnackbar(message, ...look, inputHeight.current + ABOVE_INPUT, IN_OUT_MS);

  return {
    showError: (message: string) => show(message, ERROR_LOOK),
    showSuccess: (message: string) => show(message, SUCCESS_LOOK),
    hide: hideSnackbar,
    setInputHeight: (height: number) => void (inputHeight.current = height),
  };
}
