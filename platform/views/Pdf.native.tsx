import PdfView from 'react-native-pdf';
import type { PdfProps } from './Pdf.types';

/** Not a web view: Android's shows no PDF. */
export function Pdf({ uri, spinner, onError, style }: PdfProps) {
  return (
    <PdfView
      // Never from the kit's cache: it keeps whatever came with a 200, a Wi-Fi portal's page too, for good.
      source={{ uri, cache: false }}
      trustAllCerts={false}
      renderActivityIndicator={() => <>{spinner}</>}
      style={style}
      onError={() => onError?.()}
    />
  );
}
