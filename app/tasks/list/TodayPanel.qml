import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Tessellane.Components
import Tessellane.Tasks

// What is planned for today, and what is late, above the button that opens it. Answers with the id of a task.
Popover {
    id: panel

    required property BeadTaskList tasks

    title: Texts.translate("beadTaskTodayTodo")
    radius: 16
    barrierColor: "#1f000000"
    fadeTime: 160
    x: parent ? parent.width - width : 0
    y: -height - 8
    width: Math.max(280, Math.min(windowWidth - 40, 360))
    height: Math.min(400, head.height + Math.max(56, rows.contentHeight)) // without room, no row would be built
    transformOrigin: T.Popup.BottomRight
    enter: Transition {
        NumberAnimation { property: "opacity"; from: 0; to: 1; duration: panel.fadeTime; easing: Motion.easeOutCubic }
        NumberAnimation { property: "scale"; from: 0.94; to: 1; duration: panel.fadeTime; easing: Motion.easeOutCubic }
    }

    contentItem: LayerScope {
        popup: panel

        Rectangle {
            id: head
            x: 1
            y: 1
            width: parent.width - 2
            height: 46
            radius: panel.radius - 1
            color: AppColors.accentSoft

            Rectangle { // below, only the upper corners are round
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
                height: parent.radius
                color: parent.color
            }
            RowLayout {
                anchors { fill: parent; leftMargin: 14; rightMargin: 6 }
                spacing: 7

                Icon { name: "event_available"; size: 16 }
                Label {
                    text: panel.title
                    size: 14.5
                    font.weight: 700
                    Accessible.role: Accessible.Heading
                }
                Label {
                    text: panel.tasks.todayCount
                    size: 12
                    font.weight: 700
                    color: AppColors.accentStrong
                }
                Item { Layout.fillWidth: true }
                IconButton {
                    implicitWidth: 32
                    implicitHeight: 32
                    iconSize: 18
                    icon.name: "close"
                    text: Texts.translate("commonClose")
                    onClicked: panel.close()
                }
            }
        }
        PagedListView {
            id: rows
            anchors { fill: parent; topMargin: head.height }
            focus: true
            topPadding: 0
            bottomPadding: 0
            list: panel.tasks.today
            delegate: TodayRow { onClicked: panel.closeWith(listed.task.id) }
        }
    }
}
