/*
 * Draws the gallery's two kinds of list page: the contents, with a link to each section, and a
 * section with its examples below each other. Both start with the same header. Nothing here holds
 * state: a press calls go with a changed copy of the route, which rewrites the address, and the
 * new route comes back as a prop.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import Divider from '../src/components/Divider.component';
import Icon from '../src/components/Icon.component';
import Pressable from '../src/components/Pressable.component';
import { colors, spacing } from '../src/theme/DesignSystem';
import { Typography } from '../src/theme/Typography';
import { go, type Route } from './route';
import type { Example, Section } from './section';

function Header({ title, route }: { title: string; route: Route }) {
  // The button shows the current token set and its press leads to the other one, so with orva in
  // use it reads "orva" and its label says "Show vantorel".
  const other = route.tokens === 'orva' ? 'vantorel' : 'orva';
  // The way back depends on the address and not on the page shown. An unknown section name also
  // ends up at the contents, and there the button clears it.
  return (
    <View style={styles.header}>
      {route.section !== '' && (
        <Pressable
          accessibilityLabel="Contents"
          onPress={() => go({ ...route, section: '' })}
          style={styles.button}
        >
          <Icon name="chevron_left" size={20} />
        </Pressable>
      )}
      <Typography.subtitle1 accessibilityRole="header" style={styles.title} strong>
        {title}
      </Typography.subtitle1>
      <Pressable
        accessibilityLabel={`Show ${other}`}
        onPress={() => go({ ...route, tokens: other })}
        style={styles.button}
      >
        <Typography.body2 type="link">{route.tokens}</Typography.body2>
      </Pressable>
    </View>
  );
}

export function Contents({
  route,
  sections,
}: {
  route: Route;
  /**
   * A name typed into the address may match no section, hence the undefined in the type.
   */
  sections: Record<string, Section | undefined>;
}) {
  return (
    <>
      <Header route={route} title="Gallery" />
      <ScrollView>
        {Object.entries(sections).map(([name, section]) => (
          <View key={name}>
            <Pressable onPress={() => go({ ...route, section: name })} style={styles.entry} type="highlight">
              <Typography.body1>{section?.title}</Typography.body1>
            </Pressable>
            <Divider />
          </View>
        ))}
      </ScrollView>
    </>
  );
}

/**
 * Without a height the box grows with its content. An example that fills its parent needs a
 * number, since a scroll view sets no limit to fill.
 */
function ExampleBox({ name, element, height }: Example) {
  return (
    <View style={styles.example} testID={`example:${name}`}>
      <Typography.caption style={styles.name} type="subtle">
        {name}
      </Typography.caption>
      <View style={{ height }}>{element}</View>
    </View>
  );
}

/**
 * Example names serve as keys, so they have to differ within a section.
 */
export function SectionPage({ route, section }: { route: Route; section: Section }) {
  return (
    <>
      <Header route={route} title={section.title} />
      <ScrollView contentContainerStyle={styles.section}>
        {section.examples.map((example) => (
          <ExampleBox {...example} key={example.name} />
        ))}
      </ScrollView>
    </>
  );
}

/**
 * The title takes all the space left over, which keeps the token button at the right edge.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.s1,
    backgroundColor: colors.colorGray10,
  },
  button: {
    minWidth: 44,
    height: 48,
    paddingHorizontal: spacing.s1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { flex: 1, paddingHorizontal: spacing.s1 },
  entry: { height: 48, justifyContent: 'center', paddingHorizontal: spacing.s3 },
  section: { paddingBottom: spacing.s8 },
  example: { paddingTop: spacing.s3 },
  name: { paddingHorizontal: spacing.s3, paddingBottom: spacing.s1 },
});
