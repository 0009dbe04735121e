import { StyleSheet } from 'react-native';
import { borderRadius, colors, spacing, typography } from '@/constants/tokens';
import { disabledLook } from '../disabledLook';

const { white, black } = colors.base;
const { white5, white10, white20, white40, white50, white60, white70, white80, transparent } =
  colors.whiteOpacityNew;
const sheetColor = colors.layout.secondary.color2;

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const row = { flexDirection: 'row', alignItems: 'center' } as const;
const centredText = { color: white, textAlign: 'center' } as const;
// Without a border: the app's sheet draws one around its body.
const sheetEdge = { borderTopLeftRadius: 20, borderTopRightRadius: 20 };
const sheetHandle = {
  alignSelf: 'center',
  width: 40,
  height: 4,
  borderRadius: borderRadius.sm,
  backgroundColor: white40,
} as const;
const sheetButton = { ...centred, flex: 1, borderRadius: borderRadius.lg };

const listStyles = StyleSheet.create({
  container: { flex: 1 },
  centered: { flex: 1, justifyContent: 'center' },
  paddingHorizontal: { paddingHorizontal: spacing.lg },
  // Its taller title stands where other screens have theirs.
  headerContainer: { paddingHorizontal: spacing.lg, paddingVertical: 14 },
  dynamicHeaderText: { ...typography.label2, color: white80 },
  headerWithMargin: { paddingHorizontal: spacing.lg, marginBottom: spacing.xxxl },
  gradient: { height: 1, marginTop: spacing.sm, borderRadius: borderRadius.xs },
  listContainer: { gap: spacing.xl, paddingHorizontal: spacing.lg, paddingBottom: spacing.xxxl },
  row: { ...row, gap: spacing.md },
  headerText: { ...typography.title1, marginLeft: spacing.xs, color: white },

  emptyContainer: { ...centred, gap: spacing.sm },
  certificateLabel: { ...typography.headline3, ...centredText },
  certificateSubLabel: { ...typography.label2, ...centredText, marginHorizontal: spacing.lg, color: white80 },
  emptyButton: {
    ...centred,
    alignSelf: 'stretch',
    marginTop: spacing.lg,
    marginHorizontal: spacing.lg,
    paddingVertical: 14,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.primary.primary500,
  },
  emptyButtonDisabled: { backgroundColor: disabledLook.fill },
  certificateButtonText: { ...typography.label2P, color: black },
  certificateButtonTextDisabled: { color: disabledLook.label },

  loadingContainer: { ...centred, flex: 1 },
  // A window onto the middle of the larger animation.
  loadingLoaderContainer: { ...centred, width: 80, height: 80, marginBottom: 32, overflow: 'hidden' },
  loadingLottie: { width: 240, height: 240 },
  loadingTextContainer: { alignItems: 'center', paddingHorizontal: spacing.lg },
  loadingTitle: { ...typography.headline2, ...centredText },
  loadingSubtitle: { ...typography.body1, ...centredText, marginTop: 12, color: white60 },

  uploadFooterContainer: {
    ...row,
    ...centred,
    gap: spacing.lg,
    padding: spacing.lg,
    borderTopWidth: 1,
    borderTopColor: white10,
  },
  uploadFooterButton: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.s10,
    borderWidth: 1,
    borderColor: white40,
    borderRadius: borderRadius.lg,
  },
  uploadFooterButtonText: { ...typography.label2P, color: white },
});

const itemStyles = StyleSheet.create({
  certificateItem: {
    ...row,
    justifyContent: 'space-between',
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: white5,
    borderRadius: borderRadius.xl,
    backgroundColor: white10,
  },
  certificateIcon: { width: 40, height: 40 },
  certificateTextContainer: { flexShrink: 1, gap: spacing.xs },
  certificateTitle: { ...typography.label2, flexShrink: 1, color: white },
  certificateSubtitle: { ...typography.label3, color: white60 },
  certificateSubtitleError: { ...typography.label2, color: colors.error.light200 },

  menuTriggerButton: { ...centred, width: 36, height: 36, borderWidth: 1, borderRadius: 19 },
  menuTriggerWrapper: { ...centred, width: 36, height: 36 },
  menuTriggerFilled: { borderColor: white5, backgroundColor: white5 },
  menuActiveBackground: { backgroundColor: white5 },
  menuOptionsContainer: { borderWidth: 1, borderRadius: 16, overflow: 'hidden' },
  menuOptionsWrapper: { width: 120 },
  menuItemContent: { ...row, padding: spacing.md },
  menuItemText: { marginLeft: spacing.sm },
  menuSeparator: { height: 1 },
  menuPlacementTop: { marginBottom: spacing.sm },
  menuPlacementBottom: { marginTop: spacing.sm },
});

const sheetStyles = StyleSheet.create({
  uploadSheetContent: {
    ...sheetEdge,
    flex: 1,
    gap: spacing.lg,
    padding: spacing.lg,
    backgroundColor: sheetColor,
    overflow: 'hidden',
  },
  uploadSheetDivider: sheetHandle,
  uploadSheetTitle: { ...typography.title1, ...centredText },
  uploadSheetRow: {
    ...row,
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: 16,
    backgroundColor: white10,
  },
  uploadSheetRowText: { ...typography.label2, color: white },
  uploadSheetWarningBox: { ...row, ...centred, gap: 4 },
  uploadSheetWarningText: { ...typography.label3, flexShrink: 1, color: white60 },

  deleteSheetContent: { ...sheetEdge, flex: 1, padding: spacing.lg, backgroundColor: sheetColor },
  deleteSheetDivider: sheetHandle,
  deleteSheetTitle: { ...typography.headline3, ...centredText, marginVertical: 20 },
  deleteSheetButtonsContainer: { flexDirection: 'row', gap: spacing.md },
  deleteSheetCancelButton: { ...sheetButton, borderWidth: 1, borderColor: white40 },
  deleteSheetCancelButtonText: { ...typography.label2P, color: white },
  deleteSheetDeleteButton: { ...sheetButton, backgroundColor: colors.orange.light500 },
  deleteSheetDeleteButtonText: { ...typography.label2P, color: black },

  infoSheetGradientContainer: { ...sheetEdge, flex: 1, overflow: 'hidden' },
  infoSheetModalContent: { flex: 1, paddingHorizontal: spacing.xl, paddingTop: 18 },
  infoSheetTopDividerLine: { ...sheetHandle, marginBottom: spacing.xl, borderRadius: borderRadius.md },
  infoSheetHeaderSection: { ...row, ...centred, gap: spacing.sm },
  infoSheetHeaderImage: { width: 20, height: 20 },
  infoSheetHeaderText: { ...typography.title1, ...centredText, flexShrink: 1 },
  infoSheetSubtitleSection: { marginTop: spacing.xs, marginBottom: spacing.lg },
  infoSheetSubtitleText: { ...typography.label2, ...centredText, lineHeight: 24, color: white70 },
  infoSheetDividerLine: { height: 1, marginBottom: spacing.xxl, backgroundColor: white20 },
  infoSheetCertificatesContainer: { gap: spacing.lg, paddingBottom: spacing.lg },
  infoSheetCertificateCard: { flexDirection: 'row', alignItems: 'flex-start' },
  infoSheetLogoContainer: {
    width: 56,
    height: 56,
    marginRight: spacing.lg,
    borderRadius: borderRadius.lg,
    backgroundColor: white,
  },
  infoSheetCertificateLogo: { width: 56, height: 56, borderRadius: borderRadius.lg },
  infoSheetCertificateDetails: { flex: 1, justifyContent: 'center' },
  infoSheetCertificateTitle: {
    ...typography.label2P,
    fontWeight: '600',
    color: white,
    textDecorationLine: 'underline',
    textDecorationColor: white,
  },
  infoSheetCertificateSubtitle: { ...typography.label2, color: white70 },
  infoSheetVerifiedAt: { ...typography.label4, color: white50 },
});

const previewStyles = StyleSheet.create({
  previewHeaderContainer: { paddingHorizontal: spacing.lg, paddingVertical: spacing.xl },
  previewContainer: { ...centred, flex: 1, backgroundColor: white },
  previewImage: { width: '100%', height: '100%' },
  previewText: { ...typography.body1, textAlign: 'center', color: colors.grey.placeholder },
  previewLoader: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    zIndex: 1,
    transform: [{ translateX: -12 }, { translateY: -12 }],
  },
  previewPdf: { flex: 1, width: '100%' },
});

/** How the expert-certificates library looks in this app. */
export const certificateTheme = {
  source: 'mivo',
  colors: {
    text: { primary: white, error: colors.error.light200, icon: white40 },
    background: { item: white10, menu: black, bottomSheet: sheetColor },
    border: { item: white5 },
    gradient: { start: white40, end: transparent },
    infoSheetGradient: { start: sheetColor, end: sheetColor },
    layout: { secondary: { color2: sheetColor } },
    icon: { uploadSheet: white, uploadSheetWarning: white60 },
  },
  styles: { ...listStyles, ...itemStyles, ...sheetStyles, ...previewStyles },
} as const;
