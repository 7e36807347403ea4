import QtQuick
import Tessellane.Components
import Tessellane.Folders

// Lets the user choose a group for a bead task. Answers with its id, which is empty for none.
BottomSheet {
    id: sheet

    required property var groups
    // Where the task is now.
    property string current

    title: Texts.translate("beadTaskMoveToGroup")

    component Choice: PickerRow {
        required property string groupId
        readonly property bool isCurrent: sheet.current === groupId

        width: parent?.width ?? 0
        focus: isCurrent
        endIcon: isCurrent ? "check" : ""
        Accessible.checkable: true
        Accessible.checked: isCurrent
        onClicked: sheet.closeWith(groupId)
    }

    Choice { groupId: ""; icon.name: "folder_off"; text: Texts.translate("beadUngrouped") }
    Repeater {
        model: sheet.groups

        Choice {
            required property var modelData

            groupId: modelData.id
            icon.name: "folder"
            text: modelData.name
        }
    }
}
