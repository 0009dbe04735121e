import { StyleSheet } from 'react-native';
import { borderRadius, colors, spacing, typography } from '@/constants/tokens';
import { AppRatingSource } from '@/libs/app-rating/enums';
import type { AppRatingTheme } from '@/libs/app-rating/theme';
import { disabledLook } from '../disabledLook';

const { white, black } = colors.base;
const { inputField, bordersAndButtons, borders, placeholderText, body, transparent } = colors.whiteOpacity;

const ground = [colors.primary.dark500, black] as const;
const wrappedChips = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  justifyContent: 'center',
  gap: spacing.sm,
} as const;

/** How the app-rating library looks in this app. */
export const appRatingTheme: AppRatingTheme = {
  source: AppRatingSource.MIVO,
  config: { textInputMode: 'flat' },
  colors: {
    gradient: {
      bottomSheet: ground,
      fullScreen: ground,
      divider: [transparent, bordersAndButtons, transparent],
    },
    icon: { primary: white },
    text: { primary: white, tertiary: placeholderText },
    border: { default: borders },
  },
  styles: {
    ratingScreen: StyleSheet.create({
      container: { paddingHorizontal: spacing.lg, paddingTop: spacing.lg, paddingBottom: spacing.md },
      scrollView: { marginBottom: spacing.md },
      closeButtonContainer: { alignItems: 'flex-end', marginTop: spacing.xl, marginBottom: 60 },
      title: { ...typography.headline1, color: white, textAlign: 'center', marginBottom: 40 },
      starsContainer: { alignItems: 'center', marginBottom: spacing.xxxl },
      reasonsFixedContainer: {
        minHeight: 80,
        alignItems: 'center',
        justifyContent: 'center',
        marginBottom: spacing.sm,
      },
      reasonsContainer: wrappedChips,
    }),
    ratingBottomSheet: StyleSheet.create({
      container: {
        justifyContent: 'space-between',
        paddingHorizontal: spacing.xxl,
        borderTopLeftRadius: borderRadius.xxl,
        borderTopRightRadius: borderRadius.xxl,
      },
      grabber: {
        alignSelf: 'center',
        width: 40,
        height: 4,
        marginTop: spacing.lg,
        marginBottom: spacing.xl,
        borderRadius: borderRadius.sm / 2,
        backgroundColor: bordersAndButtons,
      },
    }),
    unratedContent: StyleSheet.create({
      title: { ...typography.headline2, color: white, textAlign: 'center', marginBottom: spacing.lg },
      starsContainer: { alignItems: 'center', marginBottom: spacing.xs },
      labelsContainer: {
        flexDirection: 'row',
        justifyContent: 'space-between',
        paddingHorizontal: spacing.sm,
      },
      label: { ...typography.label3, color: placeholderText },
    }),
    lowRatingContent: StyleSheet.create({
      starsContainer: { alignItems: 'center' },
      divider: { width: 124, height: 1, marginTop: spacing.md, marginBottom: spacing.xxxl },
      loadingContainer: { height: 100, alignItems: 'center', justifyContent: 'center' },
      reasonsContainer: { ...wrappedChips, marginBottom: spacing.xxxl },
    }),
    highRatingContent: StyleSheet.create({
      thankYouTitle: { ...typography.label2, color: body, textAlign: 'center', marginBottom: spacing.sm },
      thankYouSubtitle: { ...typography.headline2, color: white, textAlign: 'center' },
      container: { flex: 1 },
      lottiePlaceholder: { flex: 1, alignItems: 'center', justifyContent: 'center' },
      lottie: { width: '100%', aspectRatio: 1.818 },
      staticImage: { width: 90, height: 90 },
    }),
    footerButton: StyleSheet.create({
      ctaButton: {
        alignItems: 'center',
        width: '100%',
        paddingVertical: spacing.lg,
        borderRadius: borderRadius.lg,
        backgroundColor: colors.orange.light500,
      },
      ctaButtonDisabled: { backgroundColor: inputField },
      ctaButtonText: { ...typography.label1P, color: black },
      ctaButtonTextDisabled: { color: disabledLook.label },
      storeButtonContent: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
      storeIcon: { width: 24, height: 24 },
    }),
    reasonChips: StyleSheet.create({
      reasonChip: {
        maxWidth: '100%',
        paddingHorizontal: spacing.lg,
        paddingVertical: spacing.sm,
        borderWidth: 1,
        borderColor: borders,
        borderRadius: borderRadius.xxxl,
      },
      reasonChipSelected: { backgroundColor: white },
      reasonChipUnselected: { backgroundColor: inputField },
      reasonTextSelected: { ...typography.label3P, color: black },
      reasonTextUnselected: { ...typography.label3, color: white },
    }),
    feedbackInput: StyleSheet.create({
      inputContainer: { marginVertical: spacing.xxl },
      textInput: {
        ...typography.label2,
        minHeight: 80,
        marginBottom: spacing.sm,
        borderRadius: borderRadius.xl,
        backgroundColor: inputField,
      },
      textInputContent: { fontFamily: 'Poppins_400Regular', verticalAlign: 'top' },
      characterCount: { ...typography.label3, color: placeholderText, textAlign: 'right' },
    }),
  },
};
