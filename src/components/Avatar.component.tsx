/*
 * Draws a person's round avatar in layers. The base layer shows at once what is at hand: an icon,
 * a given or stored picture, or initials. A remote picture covers it once its address has been
 * found, and an edit strip can lie on top. The remote lookup is skipped when there is a local
 * picture or icon.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { firstCharacter, getContactInitials } from '../formatting/contactInitials';
import { translate } from '../i18n/translate';
import { colors, theme } from '../theme/DesignSystem';
import { VTText } from '../theme/Typography';
import { fetchImageUri, getImageUri, initialsSize, type AvatarContact } from './avatarPicture';
import Icon from './Icon.component';
import Pressable from './Pressable.component';

const ICON_SIZE = 24;
const STRIP_COLOR = `${colors.colorBlack}50`;
const NOBODY: AvatarContact = {};

type Props = {
  contact?: AvatarContact;
  size?: number;
  /** Tried before the contact's own pictures. */
  uri?: string | null;
  source?: ImageSourcePropType;
  initials?: string;
  color?: string;
  textColor?: string;
  singleInitial?: boolean;
  largeFont?: boolean;
  /** Clears the picture when `uri` changes to one without a picture. */
  hasDynamicUri?: boolean;
  editable?: boolean;
  onEdit?: () => void;
};

/** The remote picture, once a request has confirmed that it exists. */
function useRemotePicture({
  contact = NOBODY,
  uri,
  source,
  size = 50,
  hasDynamicUri,
}: Props): string | undefined {
  // The address is kept together with the contact id it was loaded for, so the return below can
  // tell whether it still belongs to the contact shown. Without a contact both ids are undefined
  // and match, so a bare uri can still show.
  const [loaded, setLoaded] = useState<{ id: AvatarContact['id']; address?: string }>();
  const { id } = contact;

  const startLoad = useEffectEvent(() => {
    // Any of the three makes the request needless, even when uri is given.
    const hasLocalPicture = contact.avatarIcon || source || contact.thumbnailPath;
    return hasLocalPicture ? undefined : fetchImageUri(getImageUri(uri, contact, size));
  });
  const endLoad = useEffectEvent((address?: string) => {
    // A lookup that finds nothing leaves the earlier picture in place, unless hasDynamicUri asks
    // for it to be cleared.
    if (address || hasDynamicUri) setLoaded({ id, address });
  });
  useEffect(() => {
    // Each run of the effect has its own flag. An answer that arrives after the contact or the uri
    // has changed is dropped and can't overwrite the newer one.
    let isCancelled = false;
    void startLoad()?.then((address) => {
      if (!isCancelled) endLoad(address);
    });
    return () => {
      isCancelled = true;
    };
  }, [id, uri]);

  // A recycled row must not show the previous contact's picture.
  return loaded?.id === id ? loaded?.address : undefined;
}

function Initials({ text, ...props }: Props & { text: string }) {
  const { size = 50, singleInitial = false, largeFont = false, textColor = colors.colorWhite } = props;
  // Without initials an icon at half the avatar's size is shown, 25 for the default of 50.
  if (!text) return <Icon color={colors.colorWhite} name="avatar_empty_state" size={size / 2} />;
  const shown = singleInitial ? firstCharacter(text) : text;
  // Font scaling is off because the letters are sized to fit the disc, which doesn't grow with the
  // system's text size.
  return (
    <VTText
      allowFontScaling={false}
      style={[styles.initials, { color: textColor, fontSize: initialsSize(size, largeFont, singleInitial) }]}
    >
      {shown.toUpperCase()}
    </VTText>
  );
}

function BaseLayer(props: Props & { discColor: string }) {
  const { contact = NOBODY, source, discColor } = props;
  // An avatarIcon wins over both pictures, and source over the thumbnail. With none of them the
  // disc shows the given initials or those derived from the contact.
  const picture = source ?? (contact.thumbnailPath ? { uri: contact.thumbnailPath } : undefined);
  if (picture && !contact.avatarIcon) return <Image source={picture} style={styles.layer} />;
  return (
    <View style={[styles.layer, styles.disc, { backgroundColor: discColor }]}>
      {contact.avatarIcon ? (
        <Icon color={colors.colorWhite} name={contact.avatarIcon} size={ICON_SIZE} />
      ) : (
        <Initials {...props} text={props.initials || getContactInitials(contact)} />
      )}
    </View>
  );
}

function EditStrip({ size, onEdit }: { size: number; onEdit?: () => void }) {
  // The touch target covers the whole avatar, although the visible strip sits at its bottom edge.
  // The text grows with the avatar, to 17 for a size of 100, and the system's text setting can
  // enlarge it by a quarter at most.
  return (
    <Pressable
      accessibilityLabel={translate('editAvatar')}
      onPress={onEdit}
      style={({ pressed }) => [styles.layer, styles.edit, pressed && styles.pressed]}
    >
      <View style={styles.strip}>
        <VTText center maxFontSizeMultiplier={1.25} style={[styles.editText, { fontSize: size * 0.17 }]}>
          {translate('editAvatar')}
        </VTText>
      </View>
    </Pressable>
  );
}

/** A person's round picture. Local data renders immediately. */
export default function Avatar(props: Props) {
  const { size = 50, color, editable = false, onEdit } = props;
  const discColor = color || theme.avatarPrimary;
  const picture = useRemotePicture(props);
  // A radius as large as the size, together with the hidden overflow, cuts the layers to a circle.
  // The thin border in the disc's colour goes away once a remote picture is shown.
  const frame = {
    width: size,
    height: size,
    borderRadius: size,
    borderColor: discColor,
    borderWidth: picture ? 0 : 0.5,
  };
  return (
    <View style={[styles.frame, frame]}>
      <BaseLayer {...props} discColor={discColor} />
      {picture && <Image source={{ uri: picture }} style={styles.layer} />}
      {editable && <EditStrip onEdit={onEdit} size={size} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  disc: { alignItems: 'center', justifyContent: 'center' },
  initials: { fontFamily: 'ErySans-Medium', paddingVertical: '5%' },
  edit: { justifyContent: 'flex-end' },
  pressed: { opacity: 0.2 },
  strip: { width: '100%', paddingVertical: '1.5%', backgroundColor: STRIP_COLOR },
  editText: {
    marginVertical: '3%',
    color: colors.colorWhite,
    fontFamily: 'ErySans-Regular',
    fontWeight: '500',
  },
});
