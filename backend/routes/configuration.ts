import { answer, createRoutes, signedIn } from '../http/context';
import { screenConfigOf } from '../world/discipline';

export const configuration = createRoutes()
  .get('/mivo/v2/start-up-configuration/', signedIn, (c) => {
    const { startUp } = c.var.me;
    return answer(c, {
      ...startUp,
      screen_config: screenConfigOf(c.var.me),
      is_therapist_enabled: startUp.therapist_config.is_enabled,
    });
  })
  .get('/users/configurations/', signedIn, (c) =>
    answer(c, { device_data_sampling_config: c.var.me.deviceSampling }),
  );
