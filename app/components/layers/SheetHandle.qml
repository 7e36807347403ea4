import QtQuick
import Tessellane.Components

// Shows that a sheet can be dragged.
Rectangle {
    implicitWidth: 38
    implicitHeight: 4
    radius: 2
    color: AppColors.textSecondary
    opacity: 0.4
}
