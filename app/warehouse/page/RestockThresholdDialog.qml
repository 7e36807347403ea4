import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Asks how few beads of a colour are too few. Answers with the number.
InputDialog {
    id: dialog

    required property int threshold

    title: Texts.translate("beadRestockThresholdTitle")
    contentSpacing: 14
    confirmText: Texts.translate("exitConfirmSave")
    onConfirmed: {
        if (field.text === "")
            field.errorText = Texts.translate("beadRestockThresholdInvalid")
        else
            closeWith(Number(field.text))
    }

    Label {
        width: parent.width
        text: Texts.translate("beadRestockThresholdDesc")
        size: 13
        leading: 1.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    CountField {
        id: field
        width: parent.width
        label: Texts.translate("beadRestockThresholdHint")
        text: dialog.threshold
        focus: true
        onTextChanged: errorText = ""
    }
}
