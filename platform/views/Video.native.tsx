import { useVideoPlayer, VideoView, type VideoPlayerStatus } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import type { VideoProps } from './Video.types';

export function Video({ uri, isPaused = false, onReady, onFailure, style }: VideoProps) {
  const player = useVideoPlayer({ uri }, (created) => {
    created.loop = false;
    created.play();
  });
  const follow = useEffectEvent((status: VideoPlayerStatus) => {
    if (status === 'readyToPlay' && player.duration > 0) onReady?.();
    if (status === 'error') onFailure?.();
  });

  useEffect(() => {
    const watching = player.addListener('statusChange', ({ status }) => follow(status));
    follow(player.status); // a film from the cache may be ready before anybody listens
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
