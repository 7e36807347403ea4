import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// Makes, names, orders and deletes the groups of bead tasks.
BottomSheet {
    id: sheet

    required property BeadTaskList tasks
    required property GroupActions actions

    title: Texts.translate("beadTaskGroupManage")
    hasCloseButton: true

    header: TextButton {
        icon.name: "add"
        text: Texts.translate("beadTaskNewGroup")
        onClicked: sheet.actions.add()
    }
    list: PagedListView {
        anchors.fill: parent
        focus: true
        margin: 20
        topPadding: 0
        list: sheet.tasks.groupRows

        delegate: RowLayout {
            id: row

            required property var modelData
            required property int index

            height: 56
            spacing: 0

            Icon { Layout.rightMargin: 12; name: "folder"; size: 22 }
            ColumnLayout {
                spacing: 2

                Label {
                    Layout.fillWidth: true
                    text: row.modelData.name
                    font.weight: 700
                    elide: Text.ElideRight
                }
                Label {
                    Layout.fillWidth: true
                    visible: text !== ""
                    text: row.modelData.note
                    size: 12
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
            }
            IconButton {
                icon.name: "arrow_upward"
                iconSize: 20
                enabled: row.index > 0
                text: Texts.translate("beadTaskMoveUp")
                onClicked: sheet.actions.changes.moveGroup(row.modelData.id, -1)
            }
            IconButton {
                icon.name: "arrow_downward"
                iconSize: 20
                enabled: row.index < sheet.tasks.groups.length - 1
                text: Texts.translate("beadTaskMoveDown")
                onClicked: sheet.actions.changes.moveGroup(row.modelData.id, 1)
            }
            IconButton {
                icon.name: "edit"
                iconSize: 20
                text: Texts.translate("assetsRename")
                onClicked: sheet.actions.rename(row.modelData)
            }
            IconButton {
                icon.name: "delete_outline"
                iconSize: 20
                color: AppColors.danger
                text: Texts.translate("editorDelete")
                onClicked: sheet.actions.remove(row.modelData)
            }
        }
        emptyView: Label {
            padding: 32
            text: Texts.translate("beadTaskNoGroups")
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}
