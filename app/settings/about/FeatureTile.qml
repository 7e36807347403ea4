import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// What the program can do: a word, a colon, and what it means.
RowLayout {
    id: tile

    property alias symbol: picture.symbol
    property string text
    readonly property string colon: text.includes("：") ? "：" : ": "
    readonly property int end: text.indexOf(colon)

    height: implicitHeight + 20
    spacing: 12

    IconBadge { id: picture; Layout.leftMargin: 12; implicitWidth: 36; implicitHeight: 36 }
    ColumnLayout {
        Layout.rightMargin: 12
        spacing: 2

        Label {
            Layout.fillWidth: true
            text: tile.end < 0 ? tile.text : tile.text.slice(0, tile.end)
            size: 14.5
            font.weight: 700
            wrapMode: Text.Wrap
        }
        Label {
            Layout.fillWidth: true
            visible: text !== ""
            text: tile.end < 0 ? "" : tile.text.slice(tile.end + tile.colon.length)
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
