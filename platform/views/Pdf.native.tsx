import PdfView from 'react-native-pdf';
import type { PdfProps } from './Pdf.types';

/** Not a web view: Android's shows no PDF. */
export function Pdf({ uri, spinner, onError, style }: PdfProps) {
  return (
    <PdfView
      source={{ uri, cache: true }}
      trustAllCerts={false}
      renderActivityIndicator={() => <>{spinner}</>}
      style={style}
      onError={() => onError?.()}
    />
  );
}
