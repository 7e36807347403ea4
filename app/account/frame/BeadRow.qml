import QtQuick
import Tessellane.Components

// Some beads in a row, to decorate.
Row {
    spacing: 2

    Repeater {
        model: [AppColors.accent, AppColors.pink, AppColors.warning, AppColors.success]
        Bead {
            required property color modelData
            size: 14
            color: modelData
            hole: AppColors.cardBackground
        }
    }
}
