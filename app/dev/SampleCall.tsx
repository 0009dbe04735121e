import { useState } from 'react';
import { useAppEvent } from '@/core/useAppEvent';
import { CallLayer } from '@/ui/CallLayer';
import { Layout } from '@/ui/Layout';
import { StatusMessage } from '@/ui/StatusMessage';

/** Shows the call layer without a call: `devTools.AppEventEmitter.emit('sample_call')`. */
export function SampleCall() {
  const [isRinging, setRinging] = useState(false);
  useAppEvent('sample_call', () => setRinging(true));
  if (!isRinging) return null;
  return (
    <CallLayer>
      <Layout>
        <StatusMessage
          icon="Phone"
          title="A sample call"
          action={{ title: 'Hang up', onPress: () => setRinging(false) }}
        />
      </Layout>
    </CallLayer>
  );
}
