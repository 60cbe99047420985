/*
 * Tests which player id a component sees inside and outside the provider, on a real route.
 */
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { ProveidorIdFitxa, usePlayerIdDeLaFitxa } from './ProveidorIdFitxa';

/**
 * The same probe is drawn on both sides, and `place` tells the two texts apart.
 */
function ShownId({ place }: { place: string }) {
  return <Text>{`${place} ${usePlayerIdDeLaFitxa()}`}</Text>;
}

function PlayerRoute() {
  return (
    <>
      <ShownId place="outside" />
      <ProveidorIdFitxa id="7">
        <ShownId place="inside" />
      </ProveidorIdFitxa>
    </>
  );
}

test("the file's child wins over the route's, which serves outside a file", async () => {
  // The route '/3' fills `[id]` with 3 while the provider is given 7, so each number reveals its
  // source.
  await renderRouter({ '[id]': PlayerRoute }, { initialUrl: '/3' });
  expect(screen.getByText('outside 3')).toBeOnTheScreen();
  expect(screen.getByText('inside 7')).toBeOnTheScreen();
});
