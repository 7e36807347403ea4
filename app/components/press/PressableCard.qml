import QtQuick
import Tessellane.Components

// A card that runs `onClicked`. Its contentItem shrinks a little and dims while pressed.
Pressable {
    property bool dims: true

    pressedScale: 0.98
    pressedOpacity: dims ? 0.9 : 1
    curve: Motion.standard
}
