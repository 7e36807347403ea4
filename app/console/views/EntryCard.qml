import QtQuick
import Tessellane.Components

// Something that administrators look after: its name, what holds for it, and buttons.
Card {
    id: card

    property alias heading: name.text
    property alias detail: remark.text
    // Each [text, colour]. One without a text is left out.
    property var tags: []
    property alias tools: end.data
    // Something is being changed: this entry, or another one.
    property bool changing: false
    property bool busy: false

    implicitHeight: column.height + 24

    Column {
        id: column
        x: 14
        y: 12
        width: parent.width - 28
        spacing: 8

        Item {
            width: parent.width
            height: Math.max(name.height, end.height)

            Label {
                id: name
                anchors { left: parent.left; right: end.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
                font.weight: 700
                wrapMode: Text.Wrap
            }
            Row { id: end; anchors { right: parent.right; rightMargin: -8 } }
        }
        Flow {
            width: parent.width
            spacing: 6

            Repeater {
                model: card.tags.filter(([text]) => text)

                ToneLabel {
                    required property var modelData

                    text: modelData[0]
                    textSize: 11
                    maximumWidth: column.width
                    tone: modelData[1]
                }
            }
        }
        Label {
            id: remark
            width: parent.width
            visible: text !== ""
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
