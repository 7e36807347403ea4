import QtQuick
import Tessellane.Components

// Warm paper with a faint grid of dots, behind the content of a page.
Rectangle {
    gradient: Gradient {
        GradientStop { position: 0; color: AppColors.pageBackground }
        GradientStop { position: 1; color: Qt.tint(AppColors.pageBackground, Qt.alpha(AppColors.panelBackground, 0.6)) }
    }

    DotGrid {
        anchors.fill: parent
        color: Theme.shade("#1A6E4F2F", "#12FFFFFF")
    }
}
