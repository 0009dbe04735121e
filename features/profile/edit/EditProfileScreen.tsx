import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { FormScrollView } from '@/platform/views/FormScrollView';
import { PersonPicture } from '@/ui/PersonPicture';
import { Spinner } from '@/ui/Spinner';
import { TitledScreen } from '@/ui/TitledScreen';
import { AvatarCarousel } from '../avatars/AvatarCarousel';
import { SaveButton } from '../SaveButton';
import { UsernameField } from '../username/UsernameField';
import { AboutYouSection } from './AboutYouSection';
import { CategoriesSection } from './CategoriesSection';
import { FormSection } from './FormSection';
import { ReadOnlyFields } from './ReadOnlyFields';
import { useEditProfile } from './useEditProfile';

export default function EditProfileScreen() {
  const { user, isHost } = useGlobalContext('user', 'isHost');
  const editor = useEditProfile();
  const { config, form } = editor;
  const required = (title: string) => (isHost ? title : `${title} *`);

  if (editor.isLoading) {
    return (
      <TitledScreen title="Edit Profile">
        <Spinner />
      </TitledScreen>
    );
  }

  return (
    <TitledScreen title="Edit Profile">
      <FormScrollView>
        {isHost ? (
          <PersonPicture uri={user?.avatar_thumb_url} label="Your picture" style={styles.hostPicture} />
        ) : (
          <>
            <Text style={styles.caption}>Your Avatar</Text>
            <AvatarCarousel {...editor.carousel} />
          </>
        )}
        <View style={styles.fields}>
          {config?.isUsernameEditable && (
            <FormSection title={required(Strings.USERNAME)}>
              <UsernameField
                field={editor.username}
                onType={editor.typeName}
                onPickSuggestion={editor.pickSuggestion}
              />
            </FormSection>
          )}
          <CategoriesSection
            title={required('Select a category')}
            catalogue={editor.catalogue}
            chosenIds={form.interestIds}
            config={config}
            onToggle={editor.toggleInterest}
          />
          {!isHost && <AboutYouSection text={form.description} onChange={editor.setDescription} />}
          <ReadOnlyFields showsUsername={!config?.isUsernameEditable} />
          <SaveButton
            title={Strings.UPDATE}
            loading={editor.isSaving}
            disabled={!editor.canSave && !editor.isSaving}
            onPress={editor.save}
          />
        </View>
      </FormScrollView>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  caption: { ...typography.title4, marginBottom: 12, color: colors.base.white, textAlign: 'center' },
  hostPicture: {
    alignSelf: 'center',
    width: 88,
    height: 88,
    borderRadius: 44,
    backgroundColor: colors.whiteOpacity.white10,
  },
  fields: { gap: 24, paddingHorizontal: 16, paddingVertical: 24 },
});
