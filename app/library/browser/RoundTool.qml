import Tessellane.Components

// A round button for how the library is shown. With a count it says that something is set.
IconButton {
    id: tool

    property int count: 0

    iconSize: 19
    color: count > 0 ? AppColors.accent : AppColors.textPrimary
    fillColor: {
        if (count > 0)
            return AppColors.accentSoft
        return Ground.onPaper ? AppColors.noteBackground : AppColors.cardBackground
    }
    frameColor: isMain ? "transparent" : count > 0 || hovered ? AppColors.accent : AppColors.border

    CountBadge {
        anchors { right: parent.right; top: parent.top; margins: -3 }
        z: 1 // above the ring of the keyboard
        implicitHeight: 17
        color: AppColors.accent
        border.width: 0
        count: tool.count
        textSize: 10
    }
}
