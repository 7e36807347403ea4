import QtQuick
import Tessellane.Components

// A colour of a work and how many beads of it there are. A press copies its code.
Pressable {
    id: cell

    // An ArtworkColor.
    required property var modelData
    readonly property string name: modelData.code.trim() || modelData.color

    focusRadius: 12
    text: name
    Accessible.description: count.text
    onClicked: {
        const {code, color} = modelData
        Clipboard.copy(name)
        Layers.showToast(Texts.translate("artworkColorCopied", {color: code ? code + " (" + color + ")" : color}))
    }

    contentItem: Surface {
        implicitHeight: 44
        radius: 12
        color: AppColors.panelBackground
        borderWidth: 1
        borderColor: cell.hovered ? AppColors.accent : AppColors.border

        Swatch {
            id: swatch
            x: 10
            anchors.verticalCenter: parent.verticalCenter
            size: 24
            color: cell.modelData.color
        }
        Column {
            anchors { left: swatch.right; leftMargin: 8; right: parent.right; rightMargin: 8 }
            anchors.verticalCenter: parent.verticalCenter

            Label {
                width: parent.width
                text: cell.name
                size: 13
                font.weight: 700
                elide: Text.ElideRight
            }
            Label {
                id: count
                width: parent.width
                visible: cell.modelData.count > 0
                text: Texts.translate("artworkColorBeads", {count: cell.modelData.count})
                size: 11
                color: AppColors.textSecondary
                shrinks: true
                elide: Text.ElideRight
            }
        }
    }
}
