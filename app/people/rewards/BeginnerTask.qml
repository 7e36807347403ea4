import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.People

// One of the first steps, in a line.
RowLayout {
    id: row

    // {task}
    required property var modelData
    required property TaskCenter center
    readonly property var task: modelData.task
    readonly property bool finished: task.progress >= task.target

    spacing: 10

    Rectangle {
        implicitWidth: 28
        implicitHeight: 28
        radius: 14
        color: row.finished ? AppColors.accentSoft : AppColors.panelBackground
        border.color: row.finished ? Qt.alpha(AppColors.accent, 0.35) : AppColors.border

        Icon {
            anchors.centerIn: parent
            name: row.finished ? "check" : row.center.symbolOf(row.task)
            size: 16
            color: row.finished ? AppColors.accentStrong : AppColors.accent
        }
    }
    Label {
        Layout.fillWidth: true
        text: row.task.title
        font.weight: 600
        color: row.task.claimed ? AppColors.textSecondary : AppColors.textPrimary
        wrapMode: Text.Wrap
    }
    RewardChip { text: "+" + row.task.reward }
    TaskButton { task: row.task; center: row.center }
}
