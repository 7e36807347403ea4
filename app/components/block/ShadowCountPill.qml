import QtQuick
import Tessellane.Components

// How many people have done something, and whether the user is one of them. Its text is read aloud.
ShadowPressButton {
    id: pill

    property real count: 0
    property bool active: false
    property color activeColor: BlockColors.yellow

    implicitHeight: 46
    caption: Texts.shortCount(count)
    fill: active ? activeColor : BlockColors.paper
    captionColor: active ? BlockColors.inkOnSignal : BlockColors.ink
    Accessible.description: count

    Hint { text: pill.text; shown: pill.hovered || pill.visualFocus }
}
