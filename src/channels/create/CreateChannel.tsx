import { type Href, router } from 'expo-router';
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import { Api } from '@/core/rest/Api';
import { route } from '@/core/rest/route';
import { failureText } from '@/core/failureText';
import { sameScreen } from '@/nav/sameScreen';
import { ChoiceChips } from '@/settings/ChoiceChips';
import { Divider } from '@/settings/Divider';
import { ToggleRow } from '@/settings/ToggleRow';
import { FocusScreen } from '@/ui/activity';
import { BarFade } from '@/ui/BarFade';
import { Button3D } from '@/ui/Button3D';
import { FirstWrong } from '@/ui/firstWrong';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { Group } from '@/ui/Group';
import { haptic } from '@/ui/touch/haptic';
import { KeyboardScreen } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { toast } from '@/ui/layers/toastStore';
import { typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { validateChannelInput } from '../channelInput';
import { CHANNEL_LIMITS } from '../channelRules';
import { ChannelsApi } from '../ChannelsApi';
import { type PickedPhoto, uploadChannelPhoto } from './channelPhoto';
import { FormField } from './FormField';
import type { GroupKind } from './groupKinds';
import { GroupPicture } from './GroupPicture';
import { KindCards } from './KindCards';

const chat = route`/channel/${'id'}`;

/** A new group: a name is enough, the rest can wait. */
export function CreateChannel() {
  const styles = useStyles();
  const paddingTop = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const { data } = useLoad('communities', Api.communities);
  const communities = (data?.communities ?? []).filter(({ joined }) => joined);

  const [type, setType] = useState<GroupKind>('chat');
  const [name, setName] = useState('');
  const [description, setDescription] = useState('');
  const [icon, setIcon] = useState<string>('💬');
  const [photo, setPhoto] = useState<PickedPhoto | null>(null);
  const [isPrivate, setPrivate] = useState(false);
  const [approvalRequired, setApproval] = useState(true);
  const [chosen, setChosen] = useState<string | null>(null);
  const communityId = chosen ?? communities[0]?.id ?? '';

  const settings = { type, name, icon, visibility: isPrivate ? ('private' as const) : ('public' as const), approvalRequired, communityId };
  const [tries, setTries] = useState(0);
  const check = validateChannelInput({ ...settings, description }, { mode: 'create' });
  const isWrong = (text: object) => tries > 0 && !validateChannelInput(text, { mode: 'update' }).ok;
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  const { busy, alone } = useAlone();

  const make = async () => {
    const stillHere = sameScreen();
    const group = await ChannelsApi.create({ ...settings, description: description.trim() || undefined });
    const sent = photo && (await uploadChannelPhoto(group.id, photo).catch(() => null));
    if (photo && !sent) toast.info('Group made. The photo did not upload; add it from Edit group.', '📷');
    haptic.success();
    toast.ok(`#${group.name} is live`, '🎉');
    if (stillHere()) router.replace(chat(group.id) as Href);
  };

  const fail = (text: string) => {
    haptic.error();
    toast.err(text);
  };
  const create = () => {
    setTries(tries + 1);
    if (!check.ok) return fail(check.error);
    void alone(() => make().catch((error: unknown) => fail(failureText(error, 'Could not create the group'))));
  };

  const footer = (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, 12) }]}>
      <BarFade side="above" />
      {tries > 0 && !check.ok && (
        <Text role="alert" style={styles.error}>
          {check.error}
        </Text>
      )}
      <Button3D label="Create group" size="lg" loading={busy} onPress={create} />
    </View>
  );

  return (
    <FocusScreen style={styles.screen}>
      <GlassHeader title="New group" fav={false} />
      <KeyboardScreen ref={scroller} contentContainerStyle={[styles.form, { paddingTop }]} footer={footer} footerRestInset={0}>
        <FirstWrong tries={tries} scroller={scroller} covered={paddingTop}>
          <GroupPicture type={type} icon={icon} photo={photo} onIcon={setIcon} onPhoto={setPhoto} />
          <FormField label="Name" value={name} onChange={setName} max={CHANNEL_LIMITS.nameMax} placeholder="Chai after class" wrong={isWrong({ name })} />
          <KindCards value={type} onChange={setType} />
          <FormField
            label="What is it about?"
            value={description}
            onChange={setDescription}
            max={CHANNEL_LIMITS.descriptionMax}
            placeholder="You can leave this empty"
            multiline
            wrong={isWrong({ description })}
          />
          <Group note={isPrivate ? 'Nobody finds it. People come in by your invite alone.' : 'Everybody can find it.'}>
            <ToggleRow icon="lock" title="Private" sub="Keep it out of the list" value={isPrivate} onChange={setPrivate} />
            <Divider />
            <ToggleRow icon="people" title="Ask me first" sub="You say yes to everybody who joins" value={approvalRequired} onChange={setApproval} />
            {communities.length > 1 && (
              <>
                <Divider />
                <ChoiceChips
                  label="Community"
                  options={communities.map(({ id, name: title }) => ({ id, label: title }))}
                  value={communityId}
                  onChange={setChosen}
                />
              </>
            )}
          </Group>
        </FirstWrong>
      </KeyboardScreen>
    </FocusScreen>
  );
}

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  form: { gap: 16, paddingHorizontal: 16, paddingBottom: 28 },
  bar: { gap: 8, paddingHorizontal: 16, paddingTop: 4, backgroundColor: c.bg },
  error: { ...typo.captionStrong, textAlign: 'center', color: c.danger },
}));
