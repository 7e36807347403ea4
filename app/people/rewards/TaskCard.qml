import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.People

// A task, how far it is, and what it brings. The first of a group stands below its name.
Column {
    id: view

    // {task, group}
    required property var modelData
    required property TaskCenter center
    readonly property var task: modelData.task

    spacing: 10

    RowLayout {
        width: parent.width
        visible: view.modelData.group !== undefined
        spacing: 8

        Icon { name: "auto_awesome"; size: 15 }
        Label {
            text: view.modelData.group || Texts.translate("taskCenterAchievement")
            font.weight: 900
            Accessible.role: Accessible.Heading
        }
        Divider { Layout.fillWidth: true }
    }
    Card {
        width: parent.width
        height: column.height + 28
        radius: 18
        borderColor: view.task.claimable ? AppColors.accent : AppColors.border

        Column {
            id: column
            x: 16
            y: 14
            width: parent.width - 2 * x
            spacing: 10

            RowLayout {
                width: parent.width
                spacing: 12

                IconBadge {
                    implicitWidth: 40
                    implicitHeight: 40
                    radius: 13
                    symbol: view.center.symbolOf(view.task)
                }
                ColumnLayout {
                    spacing: 2

                    Label {
                        Layout.fillWidth: true
                        text: view.task.title
                        size: 14.5
                        font.weight: 700
                        wrapMode: Text.Wrap
                    }
                    Label {
                        Layout.fillWidth: true
                        visible: text !== ""
                        text: view.task.description
                        size: 12.5
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                    }
                }
                RewardChip { text: "+" + view.task.reward }
            }
            RowLayout {
                width: parent.width
                spacing: 12

                RewardProgress {
                    Layout.fillWidth: true
                    share: view.task.target > 0 ? view.task.progress / view.task.target : 0
                }
                Label {
                    text: view.task.progress + "/" + view.task.target
                    size: 12
                    font.weight: 600
                    color: AppColors.textSecondary
                }
                TaskButton { task: view.task; center: view.center }
            }
        }
    }
}
