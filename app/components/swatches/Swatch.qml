import QtQuick
import Tessellane.Components

// A small sample of a colour.
Rectangle {
    property real size: 18

    implicitWidth: size
    implicitHeight: size
    radius: size / 4
    border { width: 1; color: AppColors.border }
}
