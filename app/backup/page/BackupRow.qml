import QtQuick
import Tessellane.Components

// Something that can be done on the page: making a backup, or restoring one.
PressableCard {
    id: row

    property string description
    // Stands in a pill beside the text.
    property string badge
    // What a press does, at the end of the row, and in words if it needs them.
    property string actionIcon: "chevron_right"
    property string actionHint
    property bool busy: false
    // Whether the end of the row shows that, and not its symbol.
    property bool isBusyAtEnd: false

    width: parent.width
    opacity: enabled || busy ? 1 : 0.55
    focusRadius: 12
    hoverEnabled: true
    Accessible.description: description
    onDoubleClicked: {} // its second click would make a second backup, and one more old one would go

    contentItem: Item {
        implicitHeight: Math.max(58, texts.height + 20)

        Rectangle {
            id: symbol
            anchors.verticalCenter: parent.verticalCenter
            width: 38
            height: 38
            radius: 12
            color: AppColors.accentSoft

            Icon {
                anchors.centerIn: parent
                visible: !row.busy || row.isBusyAtEnd
                name: row.icon.name
                size: 20
            }
            ProgressRing {
                anchors.centerIn: parent
                visible: row.busy && !row.isBusyAtEnd
                size: 20
            }
        }
        Column {
            id: texts
            anchors {
                left: symbol.right; leftMargin: 12
                right: end.left; rightMargin: 8
                verticalCenter: parent.verticalCenter
            }
            spacing: 3

            Flow {
                width: parent.width
                spacing: 6

                Label {
                    width: Math.min(implicitWidth, parent.width)
                    text: row.text
                    size: 14.5
                    font.weight: 600
                    wrapMode: Text.Wrap
                }
                Rectangle {
                    visible: row.badge !== ""
                    width: badge.width + 14
                    height: badge.height + 4
                    radius: height / 2
                    color: AppColors.panelBackground

                    Label {
                        id: badge
                        anchors.centerIn: parent
                        text: row.badge
                        size: 11
                        color: AppColors.textSecondary
                    }
                }
            }
            Label {
                width: parent.width
                text: row.description
                size: 12.5
                leading: 1.3
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Icon {
            id: end
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            visible: !row.busy || !row.isBusyAtEnd
            name: row.actionIcon
            size: 20
            color: AppColors.textSecondary

            Hint { text: row.actionHint; shown: row.hovered || row.visualFocus }
        }
        ProgressRing {
            anchors.centerIn: end
            visible: row.busy && row.isBusyAtEnd
            size: 20
        }
    }
}
