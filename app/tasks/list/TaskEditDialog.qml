import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// Lets the user change what a bead task is called, when he plans it and what he notes. Answers with {title, note,
// plannedAt}.
InputDialog {
    id: dialog

    required property var task
    readonly property TaskTime worked: TaskTime { task: dialog.task }
    // After the first minute nobody counts seconds.
    readonly property real workTime: worked.seconds < 60 ? worked.seconds : worked.seconds - worked.seconds % 60

    title: Texts.translate("beadTaskEdit")
    contentSpacing: 12
    onOpened: titleField.forceActiveFocus(Qt.TabFocusReason)
    onConfirmed: closeWith({title: titleField.text, note: noteField.text, plannedAt: dayField.day})

    Label {
        width: parent.width
        visible: dialog.worked.seconds > 0
        text: Texts.translate("beadTaskTotalWorkTime", {time: Texts.duration(dialog.workTime)})
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    TextInputField {
        id: titleField
        width: parent.width
        label: Texts.translate("beadTaskName")
        lengthLimit: Math.max(40, dialog.task.title.length) // what others have named stays whole
        text: dialog.task.title
    }
    PlanDayField {
        id: dayField
        width: parent.width
        day: dialog.task.plannedAt
    }
    Column {
        width: parent.width
        spacing: 6

        Label {
            text: Texts.translate("beadFieldNote")
            size: 12
            color: AppColors.textSecondary
        }
        TextBox {
            id: noteField
            width: parent.width
            fewestLines: 2
            lengthLimit: Math.max(120, dialog.task.note.length)
            text: dialog.task.note
            Accessible.name: Texts.translate("beadFieldNote")
        }
    }
}
