import QtQuick
import Tessellane.Community
import Tessellane.Components

// Tells on the picture of a work why not everybody sees it.
Surface {
    id: pill

    // As an ArtworkSummary has it.
    required property string status

    implicitWidth: label.implicitWidth + 16
    implicitHeight: label.implicitHeight + 6
    radius: height / 2
    color: ({reviewing: Theme.shade("#D97706", "#FBBF24"), "private": Theme.shade("#757575", "#9E9E9E")})[status]
           ?? Theme.shade("#DC2626", "#F87171")

    Label {
        id: label
        anchors.centerIn: parent
        text: ArtworkLooks.statusText(pill.status)
        size: 10
        leading: 1.2
        font.weight: 600
        color: Ink.on(pill.color)
    }
}
