import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The colour code that is typed with Alt held, and what it may become.
HintBubble {
    id: hint

    required property EditorKeys keys

    width: column.width + 24
    height: column.height + 16
    visible: keys.code !== "" && Shortcuts.colorCode.showOverlayHint

    Column {
        id: column
        anchors.centerIn: parent

        Label {
            text: Texts.translate("shortcutColorOverlayLabel", {code: hint.keys.code})
            font.weight: 700
            color: "white"
        }
        Label {
            width: Math.min(implicitWidth, 236)
            visible: hint.keys.candidates.length > 0
            text: `${Texts.translate("shortcutCandidateLabel")}: ${hint.keys.candidates.join(", ")}`
            size: 12
            color: WorkspaceColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
