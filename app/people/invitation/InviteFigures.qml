import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// How many have come, and what it has brought.
RowLayout {
    id: row

    // An InviteStats, once it is there.
    required property var stats

    component Figure: Card {
        property alias symbol: icon.symbol
        property alias tone: icon.tone
        property alias text: label.text
        property var figure

        Layout.fillWidth: true
        Layout.preferredWidth: 1
        implicitHeight: 116
        radius: 18

        Column {
            anchors { left: parent.left; right: parent.right; margins: 8; verticalCenter: parent.verticalCenter }
            spacing: 4

            IconBadge { id: icon; anchors.horizontalCenter: parent.horizontalCenter }
            Label {
                width: parent.width
                text: parent.parent.figure === undefined ? "--" : Texts.formatThousands(parent.parent.figure)
                size: 21
                font.weight: 900
                horizontalAlignment: Text.AlignHCenter
                shrinks: true
            }
            Label {
                id: label
                width: parent.width
                size: 12
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
                shrinks: true
            }
        }
    }

    spacing: 10

    Figure { symbol: "groups"; text: Texts.translate("inviteStatTotal"); figure: row.stats?.totalInvites }
    Figure {
        symbol: "today"
        tone: AppColors.warning
        text: Texts.translate("inviteStatToday")
        figure: row.stats?.todayInvites
    }
    Figure {
        symbol: "toll"
        tone: AppColors.success
        text: Texts.translate("inviteStatCredits")
        figure: row.stats?.totalCredits
    }
}
