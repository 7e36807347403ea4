import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.Tasks

// Shows how far the present bead picture is, and leads back to it.
SideCard {
    id: card

    title: Texts.translate("desktopActiveTasks")
    symbol: "local_fire_department"
    tone: AppColors.warning
    count: BeadTasks.activeCount.value ?? 0

    CurrentBeadTask { id: current }

    Loader {
        width: parent.width
        active: current.isLoaded // or it would say for a moment that there is none
        sourceComponent: current.task ? task : none
    }
    Component {
        id: none

        SideCardMessage {
            symbol: "task_alt"
            title: Texts.translate("desktopNoActiveTask")
            subtitle: Texts.translate("beadTaskEmptySubtitle")
        }
    }
    Component {
        id: task

        Column {
            id: content

            readonly property real progress: current.task?.progress() ?? 0

            spacing: 12

            Row {
                width: parent.width
                spacing: 11

                TaskThumbnail {
                    id: picture
                    width: 66
                    radius: 14
                    taskId: current.task?.id ?? ""
                    tone: TaskStatus.color(current.task?.status ?? "todo")
                }
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - picture.width - parent.spacing
                    spacing: 6

                    Label {
                        width: parent.width
                        text: current.task?.title ?? ""
                        font.weight: 800
                        elide: Text.ElideRight
                    }
                    Label {
                        width: parent.width
                        text: `${Texts.translate("desktopBeadProgress")} · ${Math.round(100 * content.progress)}%`
                        size: 12
                        color: AppColors.textSecondary
                        elide: Text.ElideRight
                    }
                    TaskProgressBar { width: parent.width; height: 7; share: content.progress }
                }
            }
            OutlinedButton {
                anchors.right: parent.right
                textSize: 13
                textWeight: 700
                text: Texts.translate("desktopContinueCreating")
                onClicked: Router.push("toolBeads", {taskId: current.task.id})
            }
        }
    }
}
