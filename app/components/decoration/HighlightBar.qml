import QtQuick
import Tessellane.Components

// A stroke of a marker below a title; it is as wide as that.
Rectangle {
    height: 4
    radius: height / 2
    color: AppColors.pink
    rotation: -1.15
    antialiasing: true
}
