/*
 * Shows the information page with all its parts and with a heading alone, followed by the error
 * page. The full page and the error page share one picture, and the callbacks do nothing.
 */
import ErrorPage from '../../src/components/ErrorPage.component';
import InfoPageScreen from '../../src/components/InfoPage.component';
import { illustration } from '../pictures';
import type { Section } from '../section';

/**
 * The picture is passed as a uri with its own width and height, because React Native does not work
 * out the size of a uri image by itself.
 */
const image = { uri: illustration, width: 200, height: 150 };
const ignore = () => {};

const section: Section = {
  title: 'Information and error pages',
  examples: [
    {
      name: 'Everything',
      height: 560,
      element: (
        <InfoPageScreen
          buttons={[
            { type: 'primary', text: 'Import contacts', onPress: ignore },
            { type: 'secondary', text: 'Add a contact by hand', onPress: ignore },
            { type: 'tertiary', text: 'Never drawn' },
          ]}
          header="All your contacts in one place"
          image={image}
          marginTop={50}
          text="Bring over the people that you know from this phone. You choose who comes along."
        />
      ),
    },
    { name: 'Only a heading', height: 120, element: <InfoPageScreen header="No calls yet" /> },
    {
      name: 'Error',
      element: <ErrorPage header="Whoops..." image={image} text="Looks like we couldn't load any tasks." />,
    },
  ],
};
export default section;
