import { recorded } from '../recorded';
import type { PerformanceMonitor } from './contract';

// Recorded with the trace's name first, so that a test can tell traces apart.
const traces = recorded('performance', {
  putAttribute(_trace: string, _name: string, _value: string) {},
  stopTrace: async (_trace: string) => {},
});

export const performance = recorded<PerformanceMonitor>('performance', {
  startTrace: async (trace) => ({
    putAttribute: (name, value) => traces.putAttribute(trace, name, value),
    stop: () => traces.stopTrace(trace),
  }),
});
