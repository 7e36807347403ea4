import QtQuick
import Tessellane.Components

// Separates what lies in an OptionGroup or an OptionPanel. At the end of a line it would separate nothing.
Item {
    property bool isBetween: false

    implicitWidth: 1
    implicitHeight: 26

    Divider { anchors.centerIn: parent; visible: parent.isBetween; height: 20; color: WorkspaceColors.line }
}
