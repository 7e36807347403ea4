import QtQuick
import Tessellane.Components

// Shows that a sheet can be dragged.
Rectangle {
    property ColorScheme scheme: AppColors

    implicitWidth: 38
    implicitHeight: 4
    radius: 2
    color: scheme.textSecondary
    opacity: 0.4
}
