/*
 * Shows avatars by size, by what they display and in their editable form. Most examples are plain
 * rows built by inRow from two sample contacts. The last one has state, because it has to change
 * the contact of an avatar that is already on screen.
 */
import { useState } from 'react';
import Avatar from '../../src/components/Avatar.component';
import Button from '../../src/components/Button.component';
import { Row } from '../../src/components/RowOrColumn.component';
import { colors } from '../../src/theme/DesignSystem';
import { face, side } from '../pictures';
import type { Section } from '../section';

/**
 * Has no picture, so this contact serves the examples with initials, while the next one brings a
 * drawn face.
 */
const ada = { id: 1, givenName: 'Ada', familyName: 'Moss' };
const ben = { id: 2, givenName: 'Ben', familyName: 'Oduya', avatarUri: face };

/** Simulates a list recycling the row. */
function RecycledRow() {
  // The avatar has no key, so the press gives the same instance a new contact. Anything it
  // remembered about the first picture would show up here.
  const [contact, setContact] = useState(ben);
  return (
    <Row alignItems="center" padding="0 s3">
      <Avatar contact={contact} size={64} />
      <Button onPress={() => setContact({ ...ada, avatarUri: '' })} outline text="Next contact" />
    </Row>
  );
}

/**
 * The avatars arrive as an array, so each needs a key. A mapped list counts as one nested child
 * with keys of its own.
 */
const inRow = (...avatars: React.ReactNode[]) => (
  <Row alignItems="center" justifyContent="space-around" padding="0 s3">
    {avatars}
  </Row>
);

/**
 * The address data:none lacks the comma that a data address needs, so that avatar shows what
 * happens when a picture can't load.
 */
const section: Section = {
  title: 'Avatars',
  examples: [
    {
      name: 'Sizes',
      element: inRow(
        [24, 40, 50, 96].map((size) => <Avatar contact={ada} key={size} size={size} />),
        <Avatar contact={ada} key="large" largeFont size={96} />,
      ),
    },
    {
      name: 'Initials, one initial, own initials, nobody',
      element: inRow(
        <Avatar contact={ada} key="1" />,
        <Avatar contact={ada} key="2" largeFont singleInitial />,
        <Avatar initials="vip" key="3" />,
        <Avatar key="4" />,
      ),
    },
    {
      name: 'Glyph, colours, local and remote picture',
      element: inRow(
        <Avatar contact={{ id: 3, avatarIcon: 'phone_filled' }} key="1" />,
        <Avatar color={colors.colorBlueMuted} contact={ada} key="2" textColor={colors.colorDarkBlue} />,
        <Avatar key="3" source={{ uri: side }} />,
        <Avatar contact={ben} key="4" />,
        <Avatar contact={ada} key="5" uri="data:none" />,
      ),
    },
    {
      name: 'Editable',
      element: inRow(
        <Avatar contact={ada} editable key="1" size={96} />,
        <Avatar contact={ben} editable key="2" size={120} />,
      ),
    },
    { name: 'Recycled row', element: <RecycledRow /> },
  ],
};
export default section;
