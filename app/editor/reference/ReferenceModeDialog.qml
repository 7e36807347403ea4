import QtQuick
import Tessellane.Components

// Asks where a reference picture is to be seen. Answers "window" or "canvas".
LayerDialog {
    id: dialog

    title: Texts.translate("editorRefDisplayMode")
    contentSpacing: 12

    OptionCard {
        width: parent.width
        icon.name: "picture_in_picture"
        text: Texts.translate("editorRefPopupMode")
        description: Texts.translate("editorRefPopupDesc")
        color: AppColors.accent
        onClicked: dialog.closeWith("window")
    }
    OptionCard {
        width: parent.width
        icon.name: "grid_on"
        text: Texts.translate("editorRefCanvasMode")
        description: Texts.translate("editorRefCanvasDesc")
        color: AppColors.accent
        onClicked: dialog.closeWith("canvas")
    }
}
