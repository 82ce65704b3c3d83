import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { g } from '@/core/guards/g';
import { store } from '@/state/store';
import { defineScreen } from './defineScreen';

const Moment = ({ params: { points } }: { params: { points: number } }) => <Text>{points + 1}</Text>;

const moment = defineScreen({
  load: async () => ({ default: Moment }),
  params: g.object({ points: g.number() }),
  options: () => ({}),
});

const Stack = createNativeStackNavigator();

test.each([
  [{ points: 7 }, '8'],
  [{ points: '7' }, '404 Not Found'],
  [undefined, '404 Not Found'],
])('a link with %j shows "%s"', async (params, text) => {
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen component={moment.component} initialParams={params} name="Moment" />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await screen.findByText(text);
});
