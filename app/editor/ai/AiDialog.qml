import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// A dialog of the AI. Unlike others it has a symbol beside its heading, and a button that closes it.
LayerDialog {
    id: dialog

    required property string symbol

    preferredWidth: 420
    topPadding: 16
    contentSpacing: 16
    scheme: AiColors
    frameColor: scheme.border
    head: RowLayout {
        width: parent.width
        spacing: 8

        AiSectionHeader { symbol: dialog.symbol; text: dialog.title }
        AiIconButton {
            icon.name: "close"
            text: Texts.translate("commonClose")
            onClicked: dialog.close()
        }
    }
}
