import QtQuick
import Tessellane.Components
import Tessellane.Console

// Takes another number for a setting.
InputDialog {
    id: dialog

    required property ServiceSettings settings
    required property var row

    contentSpacing: 8
    title: SettingLooks.labelOf(row)
    onConfirmed: {
        if (settings.enter(row.key, field.text))
            close()
        else
            field.errorText = Texts.translate("adminNumberInvalid")
    }

    TextInputField {
        id: field
        width: parent.width
        focus: true
        size: 14
        padding: 14
        label: Texts.translate("adminConfigValueLabel")
        placeholderText: dialog.row.control === "limit" ? Texts.translate("adminConfigZeroUnlimited") : ""
        inputMethodHints: Qt.ImhFormattedNumbersOnly
        selectsOnFocus: true
        onTextEdited: errorText = ""
        Component.onCompleted: text = dialog.settings.values[dialog.row.key] || "0"
    }
    Label {
        width: parent.width
        visible: dialog.row.control === "limit"
        text: Texts.translate("adminConfigZeroUnlimited")
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
