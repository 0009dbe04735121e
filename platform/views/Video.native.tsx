import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import type { VideoProps } from './Video.types';

export function Video({ uri, isPaused = false, onReady, onFailure, style }: VideoProps) {
  const player = useVideoPlayer({ uri }, (created) => {
    created.loop = false;
    created.play();
  });
  const ready = useEffectEvent(() => onReady?.());
  const fail = useEffectEvent(() => onFailure?.());

  useEffect(() => {
    const watching = player.addListener('statusChange', ({ status }) => {
      if (status === 'readyToPlay' && player.duration > 0) ready();
      if (status === 'error') fail();
    });
    return () => watching.remove();
  }, [player]);

  useEffect(() => {
    if (isPaused) player.pause();
  }, [player, isPaused]);

  return (
    <VideoView
      player={player}
      style={style}
      contentFit="cover"
      nativeControls
      fullscreenOptions={{ enable: false }}
      allowsPictureInPicture={false}
    />
  );
}
