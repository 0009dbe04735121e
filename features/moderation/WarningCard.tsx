import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { fontStyles } from '@/constants/fontStyles';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import type { StartupConfigDataModel } from '@/core/query/startupConfigModel';
import { settle } from '@/core/settle';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useColumnWidth } from '@/libs/ui-kit/column';
import { useDeafAtFirst } from '@/libs/ui-kit/sheet/useDeafAtFirst';
import { gradientStyle } from '@/platform/views/gradientStyle';
import { Modal } from '@/platform/views/Modal';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { HeadingAndText } from '@/ui/HeadingAndText';
import { HorizontalSeparator } from '@/ui/HorizontalSeparator';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useOverlaySnackbar } from '@/ui/snackbar/useOverlaySnackbar';
import { TavunButton } from '@/ui/TavunButton';
import { ContactCustomerSupport } from '../wallet/contact/ContactCustomerSupport';
import { acknowledgeWarning, leaveWarning } from './warnings';

const eventProperties = (userId: number | null | undefined, isHost: boolean) => ({
  [A.SCREEN_NAME]: A.WARNING_MODAL,
  [A.USER_ID]: userId,
  [A.IS_HOST]: isHost,
});

export interface WarningModalProps {
  data: StartupConfigDataModel;
}

/** The moderators' warning. Only its button closes it, and then the start-up configuration holds the next, or none. */
export default function WarningCard({ data }: WarningModalProps) {
  const { user, isHost } = useGlobalContext('user', 'isHost');
  const { showOverlaySnackbar } = useOverlaySnackbar();
  const isFocused = useIsFocused();
  const address = data.screenConfig?.ctaConfig.action.value ?? '';
  const maxWidth = useColumnWidth();
  const deafAtFirst = useDeafAtFirst(address);

  useEffect(
    () => logScreenEvent(A.VIEWED_WARNING_MODAL, eventProperties(user?.user_id, isHost)),
    [user, isHost, data],
  );

  const [handleCTA, isLoading] = useOneAtATime(() => {
    if (user) logTapEvent(A.TAP_GOT_IT_CTA, eventProperties(user.user_id, isHost));
    const sayRetry = () => showOverlaySnackbar(Strings.NETWORK_ERROR, ...FAILURE_LOOK);
    return settle(acknowledgeWarning(address), {
      done: () => leaveWarning(address),
      refused: sayRetry,
      unknown: sayRetry,
    });
  });

  if (!isFocused || !data.screenConfig) return null;
  const { icon, title, description, section, ctaConfig } = data.screenConfig;

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={() => {}}
    >
      <ScrollView style={styles.overlay} contentContainerStyle={styles.centre}>
        <View style={[styles.card, { maxWidth }, deafAtFirst]}>
          {icon ? <RemoteImage uri={icon} contentFit="contain" style={styles.picture} /> : null}
          <HeadingAndText title={title} description={description} descriptionStyle={styles.description} />
          <View style={styles.box}>
            {section.title.value ? <Text style={styles.boxTitle}>{section.title.value}</Text> : null}
            <HorizontalSeparator topSpace={12} bottomSpace={12} />
            {section.description ? <Text style={styles.boxText}>{section.description}</Text> : null}
          </View>
          <ContactCustomerSupport message={Strings.DISAGREE_WITH_THIS} />
          {ctaConfig.title ? (
            <TavunButton
              title={ctaConfig.title}
              loading={isLoading}
              buttonStyle={styles.button}
              onPress={() => void handleCTA()}
            />
          ) : null}
        </View>
      </ScrollView>
    </Modal>
  );
}

const { base, error, whiteOpacity } = theme.colors;

const styles = StyleSheet.create({
  overlay: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.85)' },
  centre: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 32 },
  card: {
    ...gradientStyle(`linear-gradient(to bottom, ${error.dark500}, ${base.black})`),
    width: '90%',
    padding: 20,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: whiteOpacity.bordersAndButtons,
  },
  picture: { alignSelf: 'center', width: 120, height: 100, marginBottom: 12 },
  description: { ...fontStyles.label3, marginTop: 8 },
  box: { marginVertical: 40, padding: 16, borderRadius: 20, backgroundColor: whiteOpacity.inputField },
  boxTitle: { ...typography.label1P, color: base.white, textAlign: 'center' },
  boxText: { ...fontStyles.body3, color: base.white, textAlign: 'center' },
  button: { marginTop: 16, borderRadius: 12, borderWidth: 1, borderColor: base.white },
});
