/*
 * Loads a PDF into memory, checks it, and shows it in an iframe through an object URL. The effect
 * owns that URL: each new source loads anew, and the cleanup revokes the URL and marks the run as
 * closed.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { filePart } from './files.web';

import type { PdfViewProps } from './pdfView';

async function load(source: string): Promise<Blob> {
  if (source.startsWith('file:')) return filePart(source, 'document.pdf', 'application/pdf');
  const response = await fetch(source);
  if (!response.ok) throw new Error(`Status ${response.status}`);
  return response.blob();
}

/**
 * The browser's own viewer. It gets the bytes as a PDF and never the address, so that nothing but
 * a document can open in it.
 */
export function PdfView({ source, onError, style }: PdfViewProps) {
  const [shown, setShown] = useState<string>();
  const fail = useEffectEvent(() => onError());
  useEffect(() => {
    let url = '';
    let closed = false;
    (async () => {
      const data = await load(source);
      // The signature may stand a little way into a file, so the first 1024 bytes are searched. An
      // error page sent with a good status fails here.
      if (!(await data.slice(0, 1024).text()).includes('%PDF-')) throw new Error('No PDF');
      // A URL made after the cleanup would never be revoked.
      if (closed) return;
      url = URL.createObjectURL(new Blob([data], { type: 'application/pdf' }));
      setShown(`${url}#toolbar=0&view=FitH`);
    })().catch(() => {
      if (!closed) fail();
    });
    return () => {
      closed = true;
      URL.revokeObjectURL(url);
    };
  }, [source]);
  return (
    <View style={style}>
      {shown && <iframe title="PDF" src={shown} style={{ width: '100%', height: '100%', border: 0 }} />}
    </View>
  );
}
