import QtQuick
import Tessellane.Components

// A separating line; give it a width or a height.
Rectangle {
    implicitWidth: 1
    implicitHeight: 1
    color: AppColors.border
}
