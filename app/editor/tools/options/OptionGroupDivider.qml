import QtQuick
import Tessellane.Components

// Separates groups of options. At the end of a line it would separate nothing.
Item {
    property bool isBetween: true

    implicitWidth: 1
    implicitHeight: 32

    Rectangle { anchors.centerIn: parent; visible: parent.isBetween; width: 1; height: 20; color: ToolColors.border }
}
