import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

export const chatTheme = {
  messageList: { backgroundColor: colors.base.black },
  messageRow: { paddingHorizontal: 16 },
  inputBar: { backgroundColor: colors.base.black100 },
  inputBox: { backgroundColor: colors.whiteOpacity.white10 },
  dateLabel: { height: 24, borderRadius: 16, backgroundColor: colors.base.black100 },
  dateText: { ...typography.label3P, color: colors.whiteOpacity.white70 },
};
