/*
 * Renders text components with competing props and checks which one decides the final style.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import { Header, Typography, VTText } from './Typography';

/**
 * Each case names only the decisive values, since `toMatchObject` ignores the others. For strong
 * italics, `strong` selects ErySans-Bold and `italic` then appends 'Italic'.
 */
const cases: [string, ReactElement, TextStyle][] = [
  ['strong beats muted', <VTText muted strong />, { color: '#242433', fontWeight: 'bold' }],
  ['high contrast beats both', <VTText highContrast muted strong />, { color: '#ffffff' }],
  ['an own style beats the flags', <VTText strong style={{ color: 'red' }} />, { color: 'red' }],
  [
    'strong italics',
    <Typography.body2 italic strong />,
    { fontFamily: 'ErySans-BoldItalic', color: '#242433' },
  ],
  ['a weight beats strong', <Typography.subtitle1 strong weight="500" />, { fontFamily: 'ErySans-Medium' }],
  ['bold digits', <Typography.monoNumber strong />, { fontFamily: 'EryMono-Black', fontWeight: 'normal' }],
  ['a heading without a size', <Header />, { fontSize: 34, fontFamily: 'ErySans-Regular' }],
  [
    'a heading on dark beats an own style',
    <Header highContrast style={{ color: 'red' }} />,
    { color: '#ffffff' },
  ],
];

test.each(cases)('%s', async (_name, element, expected) => {
  await render(element);
  // Flattening merges the nested style arrays with later entries winning, as React Native does
  // when it draws the text.
  expect(StyleSheet.flatten(screen.root?.props.style)).toMatchObject(expected);
});
