import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.Tasks

// The present bead picture, and how far it is.
Column {
    id: content

    required property CurrentBeadTask current
    readonly property real progress: content.current.task?.progress() ?? 0

    spacing: 12

    Row {
        width: parent.width
        spacing: 11

        TaskThumbnail {
            id: picture
            width: 66
            radius: 14
            taskId: content.current.task?.id ?? ""
            tone: TaskStatus.color(content.current.task?.status ?? "todo")
        }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - picture.width - parent.spacing
            spacing: 6

            Label {
                width: parent.width
                text: content.current.task?.title ?? ""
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
        onClicked: Router.push("toolBeads", {taskId: content.current.task.id})
    }
}
