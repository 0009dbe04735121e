import { registerRootComponent } from 'expo';

// Only the chosen one is bundled.
registerRootComponent(
  process.env.EXPO_PUBLIC_FLOOR === 'feed'
    ? require('./FeedFloor').FeedFloor
    : require('./StartFloor').StartFloor,
);
