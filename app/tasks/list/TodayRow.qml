import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// A bead task that is planned for today or late.
ChoiceRow {
    id: row

    required property var modelData
    required property int index
    readonly property var listed: modelData.task
    readonly property bool isLate: listed.daysLeft < 0

    horizontalPadding: 14
    verticalPadding: 8
    text: listed.task.title
    Accessible.description: fact.text

    contentItem: RowLayout {
        spacing: 12

        TaskThumbnail {
            Layout.preferredWidth: 42
            radius: 8
            isTight: true
            taskId: row.listed.task.id
            tone: row.isLate ? AppColors.danger : AppColors.accent

            Rectangle {
                anchors { right: parent.right; top: parent.top; margins: -3 }
                width: 9
                height: 9
                radius: 4.5
                visible: row.isLate
                color: AppColors.danger
                border { width: 1.5; color: AppColors.cardBackground }
            }
        }
        ColumnLayout {
            spacing: 2

            Label {
                Layout.fillWidth: true
                text: row.text
                size: 13
                font.weight: 600
                elide: Text.ElideRight
            }
            Label {
                id: fact
                Layout.fillWidth: true
                text: PlanDay.text(row.listed.daysLeft) + " · " + TaskStatus.label(row.listed.task.status)
                size: 12
                color: row.isLate ? AppColors.danger : AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        Icon { name: "chevron_right"; size: 18; color: AppColors.textSecondary }
    }

    Divider { x: 68; width: parent.width - x; visible: row.index > 0 }
}
