/*
 * Shows the text components of the theme: styles, colours, nested text, headings and base text.
 * The first two examples are generated from the keys of `Typography`, so a style or colour added
 * there appears here without an edit. The sizes of headings and base text are listed by hand.
 */
import { View } from 'react-native';
import { Header, Typography, VTText, type TextColorType } from '../../src/theme/Typography';
import type { Section } from '../section';

/**
 * `colors` is taken out because it is a map of colours. Whatever remains is rendered as a
 * component, so another entry of a different kind would break the first example.
 */
const { colors, ...styles } = Typography;
/**
 * `Object.keys` returns plain strings, hence the cast. Each key serves both as the `type` prop and
 * as the text on display.
 */
const colorTypes = Object.keys(colors) as TextColorType[];

const inset = { paddingHorizontal: 16 };

/**
 * Among the colours, 'reversed' is drawn on the normal text colour to make it readable. In the
 * nested example the explicit `{' '}` keeps the spaces that JSX would drop at the line breaks.
 */
const section: Section = {
  title: 'Text and typography',
  examples: [
    {
      name: 'Styles, plain and strong',
      element: (
        <View style={inset}>
          {Object.entries(styles).map(([name, Style]) => (
            <View key={name} style={{ paddingBottom: 8 }}>
              <Style numberOfLines={1}>{name} 1,234</Style>
              <Style numberOfLines={1} strong>
                {name} 1,234
              </Style>
            </View>
          ))}
        </View>
      ),
    },
    {
      name: 'Colours',
      element: (
        <View style={inset}>
          {colorTypes.map((type) => (
            <Typography.body1
              backgroundColor={type === 'reversed' ? colors.normal : undefined}
              key={type}
              type={type}
            >
              {type}
            </Typography.body1>
          ))}
        </View>
      ),
    },
    {
      name: 'Italic, underlined, nested',
      element: (
        <Typography.body2 style={inset}>
          Ada left <Typography.body2 italic>a voicemail</Typography.body2> about the{' '}
          <Typography.body2 type="link" underline>
            invoice
          </Typography.body2>{' '}
          <Typography.body2 italic strong>
            today
          </Typography.body2>
        </Typography.body2>
      ),
    },
    {
      name: 'Headings',
      element: (
        <View style={inset}>
          {[1, 2, 3, 4, 5, 6, 7].map((size) => (
            <Header key={size} size={size}>
              Heading {size}
            </Header>
          ))}
          <Header size={4} touchable>
            Touchable heading
          </Header>
        </View>
      ),
    },
    {
      name: 'Base text',
      element: (
        <View style={inset}>
          {[0, 1, 2, 3, 4, 5, 6].map((size) => (
            <VTText key={size} size={size}>
              Size {size}
            </VTText>
          ))}
          <VTText strong>strong</VTText>
          <VTText muted>muted</VTText>
          <VTText touchable>touchable</VTText>
          <VTText destructive>destructive</VTText>
          <VTText error>error</VTText>
          <VTText italic>italic</VTText>
          <VTText center weight="semibold">
            centred, semibold
          </VTText>
        </View>
      ),
    },
  ],
};

export default section;
