import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { prepareReader } from './prepareReader';

export interface CodeCameraProps {
  onCode: (text: string) => void;
  /** Shown in place of the picture when the camera may not or can't be used. */
  refused: ReactNode;
}

/** The camera's picture. It reports the first code that it reads and no other. */
export default function CodeCamera({ onCode, refused }: CodeCameraProps) {
  const [permission, ask] = useCameraPermissions();
  const [isReady, setIsReady] = useState(false);
  const [failed, setFailed] = useState(false);
  const hasRead = useRef(false);

  useEffect(() => {
    prepareReader().then(
      () => setIsReady(true),
      () => setFailed(true),
    );
    ask().catch(() => setFailed(true));
  }, [ask]);

  if (failed || permission?.status === 'denied') return refused;
  if (!isReady || !permission?.granted) return null;
  return (
    <CameraView
      facing="back"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onMountError={() => setFailed(true)}
      onBarcodeScanned={({ data }) => {
        if (hasRead.current) return;
        hasRead.current = true;
        onCode(data);
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
