import QtQuick
import Tessellane.Components

// The tags of a work. Each leads to others that have it.
Flow {
    id: list

    required property var tags

    visible: tags.length > 0
    spacing: 6

    Repeater {
        model: list.tags

        BareButton {
            required property string modelData

            text: "#" + modelData
            width: Math.min(implicitWidth, list.width)
            focusRadius: 8
            onClicked: Router.push("tagArtwork", {tag: modelData})

            contentItem: Label {
                text: parent.text
                size: 13
                leading: 1.3
                color: parent.hovered ? AppColors.accent : AppColors.textSecondary
                elide: Text.ElideRight
                verticalAlignment: Text.AlignVCenter
            }
        }
    }
}
