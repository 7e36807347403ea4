import QtQuick
import Tessellane.Components

// Tells what opening a bead task is for. The main one is to go on.
Surface {
    id: step

    required property string status
    // Without its symbol, where the date needs the room.
    property bool isSmall: false
    readonly property bool isMain: status === "doing"
    readonly property color inkColor: isMain ? "white" : AppColors.accent

    width: label.x + label.width + (isSmall ? 10 : 14)
    height: 34
    radius: 17
    color: AppColors.accentSoft
    gradientColors: isMain ? AppColors.mainGradient : []
    gradientEnd: Qt.point(1, 1)
    borderWidth: isMain ? 0 : 1
    borderColor: Qt.alpha(AppColors.accent, 0.4)

    Icon {
        x: 12
        y: 8
        visible: !step.isSmall
        name: step.status === "done" ? "image" : "play_arrow"
        size: 18
        color: step.inkColor
    }
    Label {
        id: label
        x: step.isSmall ? 10 : 34
        height: parent.height
        text: Texts.translate({doing: "beadTaskContinue", done: "beadTaskViewArtwork"}[step.status] ?? "beadTaskStart")
        size: 13
        font.weight: 700
        color: step.inkColor
    }
}
