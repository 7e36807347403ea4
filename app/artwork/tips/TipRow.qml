import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Components

// What somebody gave to a work, and the words that came along.
RowLayout {
    id: row

    // A Tip.
    required property var modelData

    spacing: 10

    UserAvatar {
        Layout.alignment: Qt.AlignTop
        implicitWidth: 30
        borderWidth: 1
        user: row.modelData.isAnonymous ? null : row.modelData
    }
    ColumnLayout {
        spacing: 2

        Label {
            Layout.fillWidth: true
            text: row.modelData.isAnonymous ? Texts.translate("tipAnonymousUser") : row.modelData.nickname
            size: 13.5
            font.weight: 600
            horizontalAlignment: Text.AlignLeft
            elide: Text.ElideRight
        }
        Label {
            Layout.fillWidth: true
            visible: text !== ""
            text: row.modelData.message.trim()
            size: 12.5
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
            maximumLineCount: 2
            elide: Text.ElideRight
        }
    }
    Label {
        Layout.alignment: Qt.AlignTop
        text: "+" + row.modelData.amount
        font.weight: 800
        color: Theme.shade("#B8442F", "#F09A85")
    }
    IconButton {
        Layout.alignment: Qt.AlignTop
        Layout.topMargin: -10
        Layout.rightMargin: -10
        icon.name: "outlined_flag"
        iconSize: 18
        color: AppColors.textSecondary
        text: Texts.translate("tipReport")
        onClicked: Layers.open("Tessellane.Community/ReportDialog", {targetType: "tip", targetId: row.modelData.id})
    }
}
