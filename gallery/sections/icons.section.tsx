/*
 * Shows the icon set: every named glyph with its caption, then sizes, a rotation, icon buttons and
 * badges. The glyph grid is mapped from the exported list of names, so a name added there appears
 * here without a change. The buttons share a handler that does nothing, as just their looks
 * matter.
 */
import { View } from 'react-native';
import ButtonWithIcon from '../../src/components/ButtonWithIcon.component';
import Icon from '../../src/components/Icon.component';
import { iconNames } from '../../src/components/iconGlyphMap';
import IconWithBadge from '../../src/components/IconWithBadge.component';
import { colors } from '../../src/theme/DesignSystem';
import { Typography } from '../../src/theme/Typography';
import type { Section } from '../section';

/**
 * as const keeps 'row', 'wrap' and 'center' as literal types; widened to string, they would not
 * fit the style prop of View.
 */
const row = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 16,
  paddingHorizontal: 16,
} as const;
const ignore = () => {};

/**
 * A glyph name has no spaces to wrap at, so a zero-width space goes in after each underscore or
 * hyphen: 'phone_filled' may then break after 'phone_' and fit its quarter-width cell. The badge
 * counts 99 and 100 lie on both sides of the step to three digits, and undefined covers a badge
 * without a count; String(count) gives that one the key 'undefined'. The last icon has a count but
 * no hasBadge, to compare with the others.
 */
const section: Section = {
  title: 'Icons',
  examples: [
    {
      name: 'Every glyph',
      element: (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
          {iconNames.map((name) => (
            <View key={name} style={{ width: '25%', alignItems: 'center', paddingVertical: 6 }}>
              <Icon name={name} />
              <Typography.caption center numberOfLines={2} type="subtle">
                {name.replace(/([_-])/g, '$1\u200b')}
              </Typography.caption>
            </View>
          ))}
        </View>
      ),
    },
    {
      name: 'Sizes and a turn',
      element: (
        <View style={row}>
          {[12, 18, 24, 32, 48].map((size) => (
            <Icon color={colors.colorGreenOrva} key={size} name="orva_mark" size={size} />
          ))}
          <Icon name="chevron_right" transform={[{ rotate: '90deg' }]} />
          <Icon name="orva_logo" size={32} />
        </View>
      ),
    },
    {
      name: 'Icon buttons',
      element: (
        <View style={row}>
          <ButtonWithIcon accessibilityLabel="Call" name="phone_filled" onPress={ignore} />
          <ButtonWithIcon
            accessibilityLabel="Add"
            hasShadow
            name="add"
            onPress={ignore}
            shouldRipple
            size={56}
          />
          <ButtonWithIcon accessibilityLabel="Send" disabled name="send" onPress={ignore} />
          <ButtonWithIcon
            accessibilityLabel="More"
            borderRadius={12}
            iconColor={null}
            name="more_tabbar_inactive"
            onPress={ignore}
            size={46}
          />
        </View>
      ),
    },
    {
      name: 'Badges',
      element: (
        <View style={row}>
          {[undefined, 1, 12, 99, 100].map((count) => (
            <IconWithBadge
              badgeCount={count}
              hasBadge
              key={String(count)}
              name="communications_tabbar_inactive"
            />
          ))}
          <IconWithBadge badgeCount={5} name="bell_outline" />
        </View>
      ),
    },
  ],
};

export default section;
