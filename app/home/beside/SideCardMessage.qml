import QtQuick
import Tessellane.Components

// Tells that a section beside the patterns has nothing to show yet.
Column {
    property alias symbol: icon.name
    property alias title: titleLabel.text
    property alias subtitle: subtitleLabel.text

    topPadding: 4
    bottomPadding: 6

    Surface {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 42
        height: 42
        radius: 13
        color: AppColors.panelBackground

        Icon { id: icon; anchors.centerIn: parent; size: 21; color: AppColors.textSecondary }
    }
    Label {
        id: titleLabel
        width: parent.width
        topPadding: 9
        size: 13
        font.weight: 700
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Label {
        id: subtitleLabel
        width: parent.width
        topPadding: 3
        size: 12
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
}
