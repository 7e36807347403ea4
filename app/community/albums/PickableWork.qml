import QtQuick
import Tessellane.Components
import Tessellane.Community

// A work that can be chosen.
PressableCard {
    id: card

    required property var artwork
    property bool isSelected: false

    text: artwork.title.trim() || "—"
    focusRadius: 12
    Accessible.checkable: true
    Accessible.checked: isSelected

    contentItem: Card {
        implicitHeight: cover.height + title.height + 22
        radius: 12
        borderWidth: card.isSelected ? 2 : 1
        borderColor: card.isSelected || card.hovered ? AppColors.accent : AppColors.border

        ArtworkCover {
            id: cover
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: 6 }
            height: width
            radius: 8
            artwork: card.artwork
        }
        SelectionCheck {
            x: 12
            y: 12
            isSelected: card.isSelected
        }
        Label {
            id: title
            anchors { left: parent.left; right: parent.right; top: cover.bottom; margins: 10; topMargin: 6 }
            text: card.text
            size: 13
            font.weight: 600
            wrapMode: Text.Wrap
            maximumLineCount: 2
            elide: Text.ElideRight
        }
    }
}
