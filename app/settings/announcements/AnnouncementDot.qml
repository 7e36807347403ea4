import QtQuick
import Tessellane.Components

// Tells by its colour what an announcement is about.
Rectangle {
    required property string type
    readonly property var colors: ({notice: AppColors.accent, activity: "#E8804C", update: "#30A46C"})

    implicitWidth: 8
    implicitHeight: 8
    radius: 4
    color: colors[type]
}
