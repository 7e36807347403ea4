import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Api
import Tessellane.Coloring
import Tessellane.Components

// One of those who coloured a work in the shortest time. It leads to the homepage.
Pressable {
    id: row

    // A LeaderboardEntry.
    required property var leader
    readonly property bool isMe: leader.userUuid === Auth.uuid

    text: leader.nickname.trim() || Texts.translate("tipAnonymousUser")
    pressedScale: 0.98
    focusRadius: 12
    Accessible.description: [leader.rank, time.text].join(", ")

    contentItem: Surface {
        implicitHeight: 46
        radius: 12
        color: row.isMe ? Qt.alpha(ColoringLooks.play, Theme.isDark ? 0.2 : 0.08) : "transparent"

        RowLayout {
            anchors { fill: parent; leftMargin: 8; rightMargin: 10 }
            spacing: 10

            RankBadge { rank: row.leader.rank; medal: ["🥇", "🥈", "🥉"][rank - 1] ?? "" }
            UserAvatar { implicitWidth: 30; borderWidth: 1; user: row.leader }
            Label {
                Layout.fillWidth: true
                text: row.text
                font.weight: row.isMe ? 800 : 500
                horizontalAlignment: Text.AlignLeft
                elide: Text.ElideRight
            }
            Label {
                id: time
                text: PlainTimes.duration(row.leader.bestDurationSeconds, "")
                font.weight: 700
                color: row.isMe ? Theme.shade("#5B3FD6", "#B7A6FF") : AppColors.textSecondary
            }
        }
    }
}
