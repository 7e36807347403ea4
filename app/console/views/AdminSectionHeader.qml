import QtQuick
import Tessellane.Components

// The heading of a part of a console page.
Row {
    property alias symbol: icon.name
    property alias title: label.text

    spacing: 8

    Icon {
        id: icon
        anchors.verticalCenter: parent.verticalCenter
        size: 20
        color: AppColors.accent
    }
    Label {
        id: label
        size: 16
        font.weight: 700
        color: AppColors.accent
        Accessible.role: Accessible.Heading
    }
}
