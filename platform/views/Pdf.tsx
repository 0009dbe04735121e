import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PdfProps } from './Pdf.types';

async function fetchPdf(uri: string, signal: AbortSignal) {
  const answer = await fetch(uri, { signal });
  const file = await answer.blob();
  const start = await file.slice(0, 1024).text();
  if (!answer.ok || !start.includes('%PDF-')) throw new Error('Not a PDF');
  return new Blob([file], { type: 'application/pdf' });
}

/** Fetched first: a frame tells of no failure, and would run whatever page stands at the address. */
export function Pdf({ uri, spinner, onError, style }: PdfProps) {
  const [frame, setFrame] = useState<string>();
  const fail = useEffectEvent(() => onError?.());

  useEffect(() => {
    const stop = new AbortController();
    let address: string | undefined;
    fetchPdf(uri, stop.signal).then(
      (file) => {
        if (stop.signal.aborted) return;
        address = URL.createObjectURL(file);
        setFrame(address);
      },
      () => !stop.signal.aborted && fail(),
    );
    return () => {
      stop.abort();
      if (address) URL.revokeObjectURL(address);
      setFrame(undefined);
    };
  }, [uri]);

  return (
    <View style={[styles.box, style]}>
      {frame ? (
        <iframe title="PDF" src={frame} style={{ flex: 1, alignSelf: 'stretch', border: 0 }} />
      ) : (
        spinner
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
