import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// A dialog of the AI. Unlike others it has a symbol beside its heading, and a button that closes it.
LayerDialog {
    id: dialog

    required property string symbol
    property string heading

    preferredWidth: 420
    topPadding: 16
    contentSpacing: 16
    background: Surface {
        radius: dialog.radius
        color: AiColors.background
        borderWidth: 1
        borderColor: AiColors.border
        shadows: Shadow { color: AppColors.cardShadow; y: 8; blur: 24 }
    }

    RowLayout {
        width: parent.width
        spacing: 8

        AiSectionHeader { symbol: dialog.symbol; text: dialog.heading }
        AiIconButton {
            icon.name: "close"
            text: Texts.translate("commonClose")
            onClicked: dialog.close()
        }
    }
}
