import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { createThemeContext } from '../createThemeContext';

type BoxName =
  | 'container'
  | 'centered'
  | 'paddingHorizontal'
  | 'headerContainer'
  | 'headerWithMargin'
  | 'gradient'
  | 'listContainer'
  | 'row'
  | 'emptyContainer'
  | 'emptyButton'
  | 'emptyButtonDisabled'
  | 'loadingContainer'
  | 'loadingLoaderContainer'
  | 'loadingTextContainer'
  | 'loadingLottie'
  | 'uploadFooterContainer'
  | 'uploadFooterButton'
  | 'certificateItem'
  | 'certificateTextContainer'
  | 'menuTriggerButton'
  | 'menuTriggerWrapper'
  | 'menuTriggerFilled'
  | 'menuActiveBackground'
  | 'menuOptionsContainer'
  | 'menuOptionsWrapper'
  | 'menuItemContent'
  | 'menuSeparator'
  | 'menuPlacementTop'
  | 'menuPlacementBottom'
  | 'uploadSheetContent'
  | 'uploadSheetDivider'
  | 'uploadSheetRow'
  | 'uploadSheetWarningBox'
  | 'deleteSheetContent'
  | 'deleteSheetDivider'
  | 'deleteSheetButtonsContainer'
  | 'deleteSheetCancelButton'
  | 'deleteSheetDeleteButton'
  | 'previewHeaderContainer'
  | 'previewContainer'
  | 'previewLoader'
  | 'previewPdf'
  | 'infoSheetGradientContainer'
  | 'infoSheetModalContent'
  | 'infoSheetTopDividerLine'
  | 'infoSheetHeaderSection'
  | 'infoSheetSubtitleSection'
  | 'infoSheetDividerLine'
  | 'infoSheetCertificatesContainer'
  | 'infoSheetCertificateCard'
  | 'infoSheetLogoContainer'
  | 'infoSheetCertificateDetails';

type TextName =
  | 'dynamicHeaderText'
  | 'headerText'
  | 'certificateLabel'
  | 'certificateSubLabel'
  | 'certificateButtonText'
  | 'certificateButtonTextDisabled'
  | 'loadingTitle'
  | 'loadingSubtitle'
  | 'uploadFooterButtonText'
  | 'certificateTitle'
  | 'certificateSubtitle'
  | 'certificateSubtitleError'
  | 'menuItemText'
  | 'uploadSheetTitle'
  | 'uploadSheetRowText'
  | 'uploadSheetWarningText'
  | 'deleteSheetTitle'
  | 'deleteSheetCancelButtonText'
  | 'deleteSheetDeleteButtonText'
  | 'previewText'
  | 'infoSheetHeaderText'
  | 'infoSheetSubtitleText'
  | 'infoSheetCertificateTitle'
  | 'infoSheetCertificateSubtitle'
  | 'infoSheetVerifiedAt';

type PictureName = 'certificateIcon' | 'previewImage' | 'infoSheetHeaderImage' | 'infoSheetCertificateLogo';

type Ends = Record<'start' | 'end', string>;

export interface CertificateTheme {
  /** The edition's brand word. */
  source: string;
  colors: {
    text: Record<'primary' | 'error' | 'icon', string>;
    background: Record<'menu' | 'bottomSheet', string>;
    border: { item: string };
    gradient: Ends;
    infoSheetGradient: Ends;
    layout: { secondary: { color2: string } };
    icon: Record<'uploadSheet' | 'uploadSheetWarning', string>;
  };
  styles: Record<BoxName, ViewStyle> & Record<TextName, TextStyle> & Record<PictureName, ImageStyle>;
}

export const [CertificateThemeProvider, useCertificateTheme] = createThemeContext<CertificateTheme>(
  'useCertificateTheme must be used within a CertificateThemeProvider. Make sure to wrap your certificate components with CertificateThemeProvider.',
);
