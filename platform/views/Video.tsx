import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { VideoProps } from './Video.types';

/** A plain <video>: expo-video's does nothing before its view is mounted, and leaves a refused start uncaught. */
export function Video({ uri, isPaused = false, onReady, onFailure, style }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (isPaused) video.current?.pause();
  }, [isPaused]);

  return (
    <View style={style}>
      <video
        ref={video}
        src={uri}
        autoPlay
        controls
        controlsList="nofullscreen"
        disablePictureInPicture
        playsInline
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
        onCanPlay={({ currentTarget }) => currentTarget.duration > 0 && onReady?.()}
        onError={() => onFailure?.()}
      />
    </View>
  );
}
