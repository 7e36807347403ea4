import QtQuick
import Tessellane.Components

// What the main action below a page stands on.
Rectangle {
    id: ground

    readonly property bool onBoard: Ground.onBoard

    anchors.fill: parent
    color: onBoard ? BlockColors.bar : Ground.onPaper ? AppColors.noteBackground : AppColors.cardBackground

    Divider {
        width: parent.width
        height: ground.onBoard ? 2 : 1
        color: ground.onBoard ? BlockColors.frame : AppColors.border
    }
}
