import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ScrollView,
} from 'react-native';
import { fontStyles } from '@/constants/fontStyles';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { SpokenHeading } from '@/libs/SpokenHeading';
import { BottomSheetScrollView } from '@/libs/ui-kit/sheet/content';
import { gradientStyle } from '@/platform/views/gradientStyle';
import { DynamicIcon } from '@/ui/DynamicIcon';
import { LoadFailed } from '@/ui/NoRows';
import { SheetHandle } from '@/ui/SheetHandle';
import { TavunBottomSheet } from '@/ui/TavunBottomSheet';
import { TavunButton } from '@/ui/TavunButton';
import { TavunTextInput } from '@/ui/TavunTextInput';
import {
  choose,
  isComplete,
  SUMMARY_LIMIT,
  withOtherLast,
  type Choice,
  type Complaint,
  type ComplaintSubject,
} from './complaint';
import { logSheetViewed } from './events';
import { ReasonList } from './ReasonList';
import { useBlockReportReasons } from './requests';
import { useSubmitComplaint } from './useSubmitComplaint';

const { base, error: red, grey, whiteOpacity } = theme.colors;

export interface OptionsSelectorProps {
  hideModal: () => void;
  selectedItem: ComplaintSubject | null | undefined;
  entityType: Complaint['entityType'];
  selectedType: 'report' | 'block';
  /** For events. */
  source?: string;
  channelId?: string;
}

/** Asks for a reason, then reports or blocks the other person. Mount it for each opening, so that it starts afresh. */
export default function OptionsSelectorBottomSheet({
  hideModal,
  selectedItem,
  entityType,
  selectedType,
  source = '',
  channelId = '',
}: OptionsSelectorProps) {
  const { user, isHost, isTherapist } = useGlobalContext('user', 'isHost', 'isTherapist');
  const { data, isFetching, error, refetch } = useBlockReportReasons(selectedType);
  const [choice, setChoice] = useState<Choice>({ reasonId: null, summary: '' });
  const body = useRef<ScrollView>(null);
  const window = useWindowDimensions();

  const isBlock = selectedType === 'block';
  const complaint = { entityType, subject: selectedItem ?? {}, isBlock, isHost, isTherapist };
  const origin = { source, channelId };
  const { handleSubmit, isLoading, isAccepted } = useSubmitComplaint(complaint, origin);

  const logViewed = useEffectEvent(() => logSheetViewed(complaint, origin));
  useEffect(() => logViewed(), [user]);

  // From here, as by then the caller may show another sheet, which is not ours to close.
  const close = useEffectEvent(hideModal);
  useEffect(() => {
    if (isAccepted) close();
  }, [isAccepted]);

  const offer = data?.transformed;
  const isOther = choice.reasonId === offer?.otherId;
  const isEnabled = offer !== undefined && isComplete(choice, offer.otherId);
  const isRed = isEnabled && isBlock;
  // When the box appears, and when the keyboard shrinks the sheet.
  const keepTextInView = () => isOther && body.current?.scrollToEnd({ animated: false });

  return (
    <TavunBottomSheet
      modalVisible
      hideModal={hideModal}
      height={window.height * (isOther ? 0.6 : 0.55)}
      shouldRenderRNKeyboardView
    >
      {offer ? (
        <View style={[styles.sheet, isBlock && styles.gradient]}>
          <SheetHandle />
          <BottomSheetScrollView
            ref={body}
            contentContainerStyle={styles.body}
            onContentSizeChange={keepTextInView}
            onLayout={keepTextInView}
          >
            <View style={styles.header}>
              <DynamicIcon name={offer.iconName} weight="regular" size={56} color={base.white} />
              {offer.title !== '' && <SpokenHeading style={styles.title}>{offer.title}</SpokenHeading>}
            </View>
            <ReasonList
              label={offer.title}
              reasons={withOtherLast(offer.reasons, offer.otherId)}
              chosenId={choice.reasonId}
              onChoose={(id) => setChoice(choose(choice, id, offer.otherId))}
            />
            {isOther && (
              <TavunTextInput
                label={Strings.DESCRIBE_THE_ISSUE}
                value={choice.summary}
                onChangeText={(summary) =>
                  summary.length <= SUMMARY_LIMIT && setChoice({ ...choice, summary })
                }
                maxLength={SUMMARY_LIMIT}
                multiline
                numberOfLines={4}
                autoFocus
                returnKeyType="done"
                blurOnSubmit
                typographyStyle={fontStyles.body2}
              >
                <Text style={styles.counter}>{`${choice.summary.length}/${SUMMARY_LIMIT}`}</Text>
              </TavunTextInput>
            )}
          </BottomSheetScrollView>
          <TavunButton
            title={isBlock ? Strings.BLOCK_USER : Strings.REPORT_USER}
            disabled={!isEnabled}
            loading={isLoading}
            backgroundColor={isRed ? red.dark500 : undefined}
            labelColor={isRed ? base.white : undefined}
            buttonStyle={styles.button}
            onPress={() => void handleSubmit(choice)}
          />
        </View>
      ) : error && !isFetching ? (
        <LoadFailed error={error} onRetry={() => void refetch()} />
      ) : (
        <ActivityIndicator aria-label="Loading" size={90} color={base.white} style={styles.loading} />
      )}
    </TavunBottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  gradient: gradientStyle(`linear-gradient(to bottom, ${red.dark500}, ${base.black} 70%)`),
  loading: { flex: 1, backgroundColor: whiteOpacity.cards },
  body: { gap: 8, paddingHorizontal: 20 },
  header: { alignItems: 'center', gap: 8 },
  title: { ...fontStyles.headline2, color: base.white, textAlign: 'center' },
  counter: { ...fontStyles.label3, alignSelf: 'flex-end', marginTop: 4, color: grey.placeholder },
  button: { marginHorizontal: 20, marginTop: 8, marginBottom: 16, borderRadius: 12 },
});
