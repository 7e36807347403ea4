import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Components

// One of those who gave most to a work.
Surface {
    id: row

    // A TipLeader.
    required property var modelData
    property bool showsTimes: false

    implicitHeight: 50
    radius: 14
    color: AppColors.panelBackground

    RowLayout {
        anchors { fill: parent; leftMargin: 12; rightMargin: 14 }
        spacing: 10

        RankBadge { rank: row.modelData.rank }
        UserAvatar { implicitWidth: 30; borderWidth: 1; user: row.modelData }
        ColumnLayout {
            spacing: 0

            Label {
                Layout.fillWidth: true
                text: row.modelData.nickname.trim() || Texts.translate("tipAnonymousUser")
                font.weight: 600
                horizontalAlignment: Text.AlignLeft
                elide: Text.ElideRight
            }
            Label {
                Layout.fillWidth: true
                visible: row.showsTimes
                text: Texts.translate("tipTimesLabel", {count: row.modelData.tipCount})
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        Label {
            text: Texts.translate("tipCredits", {count: row.modelData.amount})
            font.weight: 800
            color: Theme.shade("#B8442F", "#F09A85")
        }
    }
}
