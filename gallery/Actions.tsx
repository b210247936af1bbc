/*
 * Gives a gallery example its controls: one link for each handler prop, in the order the props are
 * passed, with a status text below. Whatever a handler returns is dropped, so an example reports
 * its progress through the status.
 */
import { StyleSheet, View } from 'react-native';
import Pressable from '../src/components/Pressable.component';
import { spacing } from '../src/theme/DesignSystem';
import { Typography } from '../src/theme/Typography';

/**
 * Any prop besides status has to start with "on", which is what makes cutting off two letters safe
 * to rely on.
 */
type Props = { status: string } & Record<`on${string}`, () => unknown>;

/** A row of links that drive an example, above its status. `onPlay` becomes the link "Play". */
export function Actions({ status, ...handlers }: Props) {
  return (
    <View style={styles.actions}>
      <View style={styles.row}>
        {Object.entries(handlers).map(([name, handler]) => (
          <Pressable key={name} onPress={() => void handler()} style={styles.link}>
            <Typography.body1 type="link">{name.slice('on'.length)}</Typography.body1>
          </Pressable>
        ))}
      </View>
      <Typography.body2>{status}</Typography.body2>
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { paddingHorizontal: spacing.s3 },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.s3 },
  link: { paddingVertical: spacing.s2 },
});
