import QtQuick
import Tessellane.Components

// The place of somebody in a ranking: gold, silver, bronze, and no colour for all others.
Rectangle {
    id: badge

    property int rank: 0
    readonly property color tone: [Theme.shade("#8A6100", "#F2C14E"), Theme.shade("#5F6673", "#B9C0CC"),
                                   Theme.shade("#96501F", "#E0A070")][rank - 1] ?? AppColors.textSecondary

    implicitWidth: 26
    implicitHeight: 26
    radius: 13
    color: Qt.alpha(tone, 0.14)

    Label {
        anchors.centerIn: parent
        text: badge.rank
        size: 12.5
        font.weight: 800
        color: badge.tone
    }
}
