import QtQuick
import Tessellane.Components

// Asks how a file shall be called, and tells its ending.
NameDialog {
    id: dialog

    title: Texts.translate("editorExportFile")
    contentSpacing: 8
    confirmText: Texts.translate("editorExportMenu")
    lengthLimit: 100
    trailing: Label {
        rightPadding: 12
        text: ".pxa"
        color: AppColors.textSecondary
    }

    Label {
        width: parent.width
        text: dialog.written === "" ? Texts.translate("editorNameCannotBeEmpty")
                                    : Texts.translate("editorSaveAsHint", {name: dialog.written})
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
