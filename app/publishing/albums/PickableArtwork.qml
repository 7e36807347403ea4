import QtQuick
import Tessellane.Components
import Tessellane.Community

// A work that can be chosen.
PressableCard {
    id: card

    required property var artwork
    property bool isSelected: false

    text: artwork.title.trim() || Texts.translate("artworkUntitled")
    focusRadius: 12
    Accessible.checkable: true
    Accessible.checked: isSelected

    contentItem: ArtworkFace {
        color: card.isSelected ? AppColors.accentSoft : AppColors.cardBackground
        borderWidth: card.isSelected ? 2 : 1
        borderColor: card.isSelected || card.hovered ? AppColors.accent : AppColors.border
        artwork: card.artwork
        title: card.text
        titleLines: 2
        marks: SelectionCheck {
            anchors { right: parent.right; top: parent.top; margins: 6 }
            isSelected: card.isSelected
        }

        Label { text: ArtworkLooks.sizeText(card.artwork); size: 12; color: AppColors.textSecondary }
    }
}
