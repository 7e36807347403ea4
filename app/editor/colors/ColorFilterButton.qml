import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Opens the filter, and shows whether it leaves colours out.
PanelButton {
    implicitWidth: 28
    implicitHeight: 28
    radius: 6
    iconSize: 18
    fillColor: Qt.alpha(ColorFilter.isActive ? scheme.accent : color, ColorFilter.isActive ? 0.16 : 0.08)
    inkColor: ColorFilter.isActive ? scheme.accent : color
    icon.name: "tune"
    text: Texts.translate("homeFilter")
    onClicked: Layers.open("Tessellane.Editor/ColorFilterSheet", {scheme})

    Rectangle {
        anchors { right: parent.right; top: parent.top; margins: 4 }
        visible: ColorFilter.isActive
        width: 5
        height: 5
        radius: 2.5
        color: parent.scheme.accent
    }
}
