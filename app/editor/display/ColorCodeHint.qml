import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The colour code that is typed with Alt held, and what it may become.
Surface {
    id: hint

    property alias drawing: typing.drawing

    width: Math.min(column.implicitWidth, 236) + 24
    height: column.height + 16
    visible: typing.code !== ""
    radius: 10
    color: Qt.alpha(AppColors.cardBackground, 0.92)

    ColorCodeTyping { id: typing; window: hint.Window.window; enabled: hint.enabled }

    Column {
        id: column
        anchors.centerIn: parent
        width: parent.width - 24

        Label {
            text: Texts.translate("shortcutColorOverlayLabel", {code: typing.code})
            font.weight: 700
            color: AppColors.textPrimary
        }
        Label {
            width: parent.width
            visible: typing.candidates.length > 0
            text: `${Texts.translate("shortcutCandidateLabel")}: ${typing.candidates.join(", ")}`
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
