import QtQuick
import Tessellane.Components

// The place of somebody in a ranking: gold, silver, bronze, and no colour for all others.
Rectangle {
    id: badge

    property int rank: 0
    // Stands in place of the number.
    property string medal
    readonly property color tone: [Theme.shade("#8A6100", "#F2C14E"), Theme.shade("#5F6673", "#B9C0CC"),
                                   Theme.shade("#96501F", "#E0A070")][rank - 1] ?? AppColors.textSecondary

    implicitWidth: 26
    implicitHeight: 26
    radius: 13
    color: medal ? "transparent" : Qt.alpha(tone, 0.14)

    Label {
        anchors.centerIn: parent
        text: badge.medal || badge.rank
        size: badge.medal ? 20 : 12.5
        font.weight: 800
        color: badge.tone
    }
}
