import QtQuick
import Tessellane.Components
import Tessellane.Library
import Tessellane.Tasks

// Names a group of bead tasks, tells how far it is, and shows or hides its tasks. A hidden one leaves their pictures.
Column {
    id: head

    // A TaskSection.
    required property var section
    readonly property var group: section.group
    readonly property int cancelledCount: section.cancelledIds.length

    signal toggled()
    signal menuWanted(button: Item)

    spacing: 10

    Item {
        width: parent.width
        height: title.height

        BareButton {
            id: title
            width: parent.width - (more.visible ? more.width + 6 : 0)
            focusRadius: 12
            focusGap: 0
            hoverEnabled: true
            horizontalPadding: 6
            verticalPadding: 4
            text: head.group ? head.group.name : Texts.translate("beadUngrouped")
            Accessible.description: figures.text
            onClicked: head.toggled()
            Keys.onMenuPressed: if (more.visible) head.menuWanted(more)

            background: Rectangle {
                radius: 12
                color: Qt.alpha(AppColors.textPrimary, title.down ? 0.1 : title.hovered ? 0.05 : 0)
            }
            contentItem: Item {
                implicitHeight: Math.max(24, texts.height)

                RotatedDecoration { y: (parent.height - height) / 2; sticker: "task_deco_star_pink"; size: 20 }
                Column {
                    id: texts
                    x: 28
                    y: (parent.height - height) / 2
                    width: figures.x - x - 8
                    spacing: 2

                    Label {
                        width: parent.width
                        text: title.text
                        size: 15
                        font.weight: 800
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                    }
                    Label {
                        width: parent.width
                        visible: text !== "" && !head.section.isCollapsed
                        text: head.group ? head.group.note.trim() : ""
                        size: 12
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                    }
                }
                Label {
                    id: figures
                    x: parent.width - width - 24
                    height: parent.height
                    text: Texts.translate("beadTaskGroupProgress",
                                          {done: head.section.doneCount, count: head.section.taskCount})
                    size: 12.5
                    font.weight: 600
                    color: AppColors.textSecondary
                }
                Icon {
                    x: parent.width - width
                    y: (parent.height - height) / 2
                    name: "expand_more"
                    size: 20
                    color: AppColors.textSecondary
                    rotation: head.section.isCollapsed ? -90 : 0
                }
            }
        }
        MoreButton {
            id: more
            anchors { right: parent.right; verticalCenter: title.verticalCenter }
            visible: Boolean(head.group) || head.cancelledCount > 0
            text: Texts.translate("beadTaskGroupActions")
            onClicked: head.menuWanted(this)

            Hint { text: more.text; shown: more.hovered || more.visualFocus }
        }
    }
    Loader {
        width: parent.width
        active: head.section.strip.length > 0
        visible: active
        sourceComponent: strip
    }
    Loader {
        width: parent.width
        active: head.section.isEmpty
        visible: active
        sourceComponent: nothing
    }

    Component {
        id: strip

        ListView {
            implicitHeight: 44
            orientation: ListView.Horizontal
            boundsBehavior: Flickable.StopAtBounds
            clip: contentWidth > width
            spacing: 8
            model: head.section.strip

            delegate: TaskThumbnail {
                id: picture

                required property var modelData

                width: 44
                radius: 9
                isTight: true
                taskId: modelData.id
                tone: TaskStatus.frameColor(modelData.status)

                HoverHandler { id: pointer }
                Hint { text: picture.modelData.title; shown: pointer.hovered }
                TapHandler { onTapped: head.toggled() }
            }
        }
    }
    Component {
        id: nothing

        Surface {
            implicitHeight: message.implicitHeight + 32
            radius: 14
            color: AppColors.noteBackground

            Label {
                id: message
                anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 16 }
                text: head.cancelledCount > 0
                    ? Texts.translate("beadTaskOnlyCancelled", {count: head.cancelledCount})
                    : Texts.translate("beadTaskEmpty")
                size: 13
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
        }
    }
}
