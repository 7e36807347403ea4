import QtQuick
import Tessellane.Components
import Tessellane.Shell

Rectangle {
    id: page

    property string title
    property string message

    signal back()

    color: ShellColors.failureBackground

    GridLines {
        anchors.fill: parent
        color: ShellColors.failureGrid
    }

    PageBar {
        id: bar
        width: parent.width
        title: page.title
        onBack: page.back()
    }
    Rectangle {
        id: barEdge
        anchors.top: bar.bottom
        width: parent.width
        height: 2
        color: ShellColors.failureFrame
    }

    Surface {
        anchors { centerIn: parent; verticalCenterOffset: (bar.height + barEdge.height) / 2 }
        width: Math.min(400, parent.width - 48)
        height: content.height + 48
        color: Theme.surface
        borderWidth: 2
        borderColor: ShellColors.failureFrame
        shadows: Shadow { color: ShellColors.failureShadow; x: 4; y: 4 }

        Column {
            id: content
            anchors.centerIn: parent
            width: parent.width - 48
            spacing: 24

            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 48
                height: 48
                color: Theme.errorContainer

                Icon {
                    anchors.centerIn: parent
                    name: "error_outline"
                    size: 28
                    color: Theme.error
                }
            }
            Label {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                text: page.message
                size: 14
                leading: 1.4
                font.weight: 700
                wrapMode: Text.Wrap
                maximumLineCount: 8
                elide: Text.ElideRight
            }
            ShadowPrimaryButton {
                width: parent.width
                text: "BACK"
                onClicked: page.back()
            }
        }
    }
}
