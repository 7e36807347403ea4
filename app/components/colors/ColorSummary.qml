import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The colour as it was, as it is now and in numbers. A press shows or hides the fields for these.
BlockPressable {
    id: summary

    required property MixedColor mixed
    required property color before
    required property bool isOpen

    implicitHeight: 56
    text: "#" + mixed.hex

    RowLayout {
        anchors { fill: parent; leftMargin: 14; rightMargin: 14 }
        spacing: 12

        CheckerBackground {
            implicitWidth: 56
            implicitHeight: 32
            cellSize: 8

            Rectangle { width: parent.width / 2; height: parent.height; color: summary.before }
            Rectangle {
                x: parent.width / 2
                width: parent.width / 2
                height: parent.height
                color: summary.mixed.color
            }
            Rectangle {
                anchors.fill: parent
                color: "transparent"
                border { width: 2; color: BlockColors.frame }
            }
        }
        ColumnLayout {
            spacing: 2

            Label { text: summary.text; size: 15; font { weight: 900; letterSpacing: 0.6 } color: BlockColors.ink }
            Label {
                Layout.fillWidth: true
                text: {
                    const [red, green, blue, alpha] = summary.mixed.channels
                    return `R:${red}  G:${green}  B:${blue}  A:${alpha}`
                }
                size: 11
                color: BlockColors.softInk
                elide: Text.ElideRight
            }
        }
        Icon { name: summary.isOpen ? "expand_less" : "expand_more"; size: 20; color: BlockColors.ink }
    }
}
