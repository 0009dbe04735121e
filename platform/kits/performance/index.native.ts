import { getPerformance, trace } from '@react-native-firebase/perf';
import type { PerformanceMonitor } from './contract';

export const performance: PerformanceMonitor = {
  async startTrace(name) {
    const running = trace(getPerformance(), name);
    running.start();
    return {
      putAttribute: (attribute, value) => running.putAttribute(attribute, value),
      stop: async () => running.stop(),
    };
  },
};
