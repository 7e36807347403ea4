import QtQuick
import Tessellane.Components
import Tessellane.Console

// Something that a user has done in the program.
Item {
    id: row

    required property var modelData
    readonly property var looks: [
        [/浏览|view/, "visibility", Theme.shade("#0288D1", "#4FC3F7")],
        [/画|创作|canvas|editor/, "brush", Theme.shade("#7B1FA2", "#CE93D8")],
        [/任务|task/, "task_alt", Theme.shade("#388E3C", "#81C784")],
        [/导出|export/, "download", Theme.shade("#E65100", "#FFA066")],
        [/色|color/, "palette", AppColors.accent]
    ]
    readonly property var look: looks.find(([words]) => words.test(modelData.action.toLowerCase()))
        ?? [undefined, "touch_app", AppColors.accent]

    implicitHeight: Math.max(40, texts.height, when.height) + 16

    IconBadge {
        id: badge
        anchors.verticalCenter: parent.verticalCenter
        symbol: row.look[1]
        tone: row.look[2]
    }
    Column {
        id: texts
        anchors {
            left: badge.right; leftMargin: 12
            right: when.left; rightMargin: 10
            verticalCenter: parent.verticalCenter
        }
        spacing: 3

        Flow {
            width: parent.width
            spacing: 6

            Label {
                width: Math.min(implicitWidth, parent.width)
                text: row.modelData.action
                font.weight: 600
                wrapMode: Text.Wrap
            }
            ToneLabel {
                visible: row.modelData.duration > 0
                text: Texts.translate("adminFootprintStay", {time: Texts.duration(row.modelData.duration)})
                textSize: 11
                tone: AppColors.textSecondary
            }
        }
        Label {
            width: parent.width
            visible: text !== ""
            text: row.modelData.target
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
    Column {
        id: when
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }

        Label {
            anchors.right: parent.right
            text: ReviewLooks.formatAdminDateTime(row.modelData.createdAt, true, true)
                .replace(" ", row.width < 480 ? "\n" : " ")
            size: 12
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignRight
        }
        Label {
            anchors.right: parent.right
            visible: text !== ""
            text: row.modelData.platform.toUpperCase()
            size: 10
            color: AppColors.textSecondary
        }
    }
}
