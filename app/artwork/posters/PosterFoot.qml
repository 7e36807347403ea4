import QtQuick
import Tessellane.Components

// Where a poster comes from.
Item {
    id: foot

    required property real unit
    required property string link

    height: line.height + 6 * unit + host.height

    Rectangle {
        id: line
        width: parent.width
        height: Math.max(0.7, 0.7 * foot.unit)
        color: "#E8DCCB"
    }
    Icon {
        id: sparkle
        anchors.verticalCenter: host.verticalCenter
        name: "auto_awesome"
        size: 8 * foot.unit
        color: "#89796B"
    }
    Label {
        anchors { left: sparkle.right; right: host.left; verticalCenter: host.verticalCenter }
        anchors { leftMargin: 3 * foot.unit; rightMargin: 6 * foot.unit }
        text: Texts.translate("appTitle") + " · " + Texts.translate("artworkPosterBrandSlogan")
        size: 7.5 * foot.unit
        font.weight: 800
        color: "#89796B"
        elide: Text.ElideRight
    }
    Rectangle {
        id: host
        anchors { right: parent.right; bottom: parent.bottom }
        width: globe.width + name.implicitWidth + 16 * foot.unit
        height: name.implicitHeight + 8 * foot.unit
        radius: height / 2
        color: "#FFFDF9"
        border { width: foot.unit; color: "#E8DCCB" }

        Icon {
            id: globe
            anchors.verticalCenter: parent.verticalCenter
            x: 7 * foot.unit
            name: "public"
            size: 7 * foot.unit
            color: "#78634F"
        }
        Label {
            id: name
            anchors { left: globe.right; leftMargin: 2 * foot.unit; verticalCenter: parent.verticalCenter }
            text: new URL(foot.link).host
            size: 7 * foot.unit
            font.weight: 800
            color: "#78634F"
        }
    }
}
