import QtQuick
import Tessellane.Components

// The way from the library down to a folder. Each folder on it can be opened again.
Surface {
    id: bar

    // Each {id, name}.
    property var path: []

    signal opened(id: string)

    implicitHeight: 40
    radius: 13
    color: AppColors.panelBackground
    borderWidth: 1
    borderColor: AppColors.border

    Flickable {
        id: view
        anchors { fill: parent; leftMargin: 4; rightMargin: 4 }
        contentWidth: crumbs.width
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        // The end is where the user is.
        onContentWidthChanged: contentX = Math.max(0, contentWidth - width)

        Row {
            id: crumbs
            height: view.height

            Repeater {
                model: bar.path

                Row {
                    id: crumb

                    required property var modelData
                    required property int index
                    readonly property bool isCurrent: index === bar.path.length - 1

                    height: crumbs.height

                    Icon {
                        anchors.verticalCenter: parent.verticalCenter
                        visible: crumb.index > 0
                        name: "chevron_right"
                        size: 16
                        color: AppColors.textSecondary
                        opacity: 0.55
                    }
                    TextButton {
                        anchors.verticalCenter: parent.verticalCenter
                        implicitWidth: Math.min(implicitContentWidth + leftPadding + rightPadding, view.width - 16)
                        implicitHeight: 32
                        horizontalPadding: 10
                        icon.name: crumb.index > 0 ? "folder" : "home"
                        text: crumb.modelData.name
                        textSize: 12.5
                        textWeight: crumb.isCurrent ? 800 : 600
                        color: crumb.isCurrent ? AppColors.accent : AppColors.textSecondary
                        // The present one leads nowhere.
                        focusPolicy: crumb.isCurrent ? Qt.NoFocus : Qt.StrongFocus
                        onClicked: if (!crumb.isCurrent) bar.opened(crumb.modelData.id)
                    }
                }
            }
        }
    }
}
