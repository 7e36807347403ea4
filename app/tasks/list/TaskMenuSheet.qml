import QtQuick
import Tessellane.Components
import Tessellane.Folders
import Tessellane.Tasks

// What can be done with a bead task. Answers with the value of a row.
BottomSheet {
    id: sheet

    // A ListedTask.
    required property var listed
    readonly property var task: listed.task
    readonly property bool isOpen: task.status === "todo" || task.status === "doing"

    title: listed.name
    subtitle: TaskStatus.label(task.status)
    maximumShare: 0.85

    component Choice: PickerRow {
        required property string value

        width: parent.width
        onClicked: sheet.closeWith(value)
    }

    Choice {
        value: "requirement"
        focus: true
        icon.name: "receipt_long"
        text: Texts.translate("beadRequirementTitle")
        detail: Texts.translate("beadRequirementSnapshotHint")
    }
    Choice {
        value: "calculator"
        visible: sheet.isOpen
        icon.name: "calculate"
        text: Texts.translate("beadRequirementCalculator")
        detail: Texts.translate("beadRequirementCalculatorSubtitle")
    }
    Choice {
        value: "homework"
        visible: sheet.task.status === "done" && sheet.task.sourceArtworkCloudId !== undefined
        icon.name: "photo_camera"
        text: Texts.translate("homeworkSubmitAction")
        detail: Texts.translate("homeworkSubmitActionHint")
        inkColor: AppColors.warning
    }
    Choice {
        value: "cancel"
        visible: sheet.isOpen
        icon.name: "block"
        text: Texts.translate("beadTaskCancelAction")
    }
    Choice {
        value: "restore"
        visible: sheet.task.status === "cancelled"
        icon.name: "restore"
        text: Texts.translate("beadTaskRestoreAction")
    }
    Choice {
        value: "move"
        icon.name: "drive_file_move"
        text: Texts.translate("beadTaskMoveToGroup")
    }
    Choice {
        value: "edit"
        icon.name: "edit"
        text: Texts.translate("beadTaskEdit")
    }
    Choice {
        value: "remove"
        icon.name: "delete_outline"
        text: Texts.translate("beadTaskDeleteAction")
        inkColor: AppColors.danger
    }
}
