import { Pressable } from '@platform/controls/pressable';
import { Component, type PropsWithChildren } from 'react';
import type { GestureResponderEvent } from 'react-native';

type Props = PropsWithChildren<{ onPress?: (press: GestureResponderEvent) => void }>;

/** An area that forwards presses to `onPress`. Subclasses can delay them. */
export class TouchableDelay extends Component<Props> {
  handleOnPress(press: GestureResponderEvent): void {
    this.props.onPress?.(press);
  }

  override render() {
    return <Pressable onPress={(press) => this.handleOnPress(press)}>{this.props.children}</Pressable>;
  }
}
