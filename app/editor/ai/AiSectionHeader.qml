import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// A title with a symbol before it.
RowLayout {
    id: header

    property alias symbol: badge.symbol
    required property string text

    spacing: 10

    IconBadge { id: badge; implicitWidth: 26; implicitHeight: 26; radius: 8; tone: AiColors.accentText }
    Label {
        Layout.fillWidth: true
        text: header.text
        color: AiColors.textPrimary
        font.weight: 700
        wrapMode: Text.Wrap
    }
}
