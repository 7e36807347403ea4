import QtQuick
import Tessellane.Components

// Separates groups of options. At the end of a line it would separate nothing.
Item {
    property bool isBetween: true

    implicitWidth: 1
    implicitHeight: 32

    Divider { anchors.centerIn: parent; visible: parent.isBetween; height: 20 }
}
