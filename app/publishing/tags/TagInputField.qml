import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// The tags of an artwork in a box. Each goes when it is pressed, and all around them leads to writing more.
Pressable {
    id: box

    required property var tags

    signal removed(tag: string)

    pressedScale: 0.985
    focusRadius: 12
    hoverEnabled: true
    text: Texts.translate("publishWriteTags")
    Accessible.description: tags.length > 0 ? "" : hint.text

    contentItem: FieldFrame {
        implicitHeight: Math.max(52, (box.tags.length > 0 ? chips.height : hint.height) + 24)
        hovered: box.hovered

        Flow {
            id: chips
            x: 14
            y: 12
            width: parent.width - 2 * x
            spacing: 8

            Repeater {
                model: box.tags
                TagChip {
                    required property string modelData
                    tag: modelData
                    onClicked: box.removed(modelData)
                }
            }
        }
        Icon {
            id: symbol
            x: 14
            anchors.verticalCenter: parent.verticalCenter
            visible: hint.visible
            name: "sell"
            size: 18
            color: AppColors.textSecondary
        }
        Label {
            id: hint
            anchors { left: symbol.right; right: arrow.left; verticalCenter: parent.verticalCenter; margins: 10 }
            visible: box.tags.length === 0
            text: Texts.translate("publishTagInputHint")
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
            maximumLineCount: 2
            elide: Text.ElideRight
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            visible: hint.visible
            name: "chevron_right"
            size: 20
            color: AppColors.textSecondary
        }
    }
}
