import QtQuick
import Tessellane.Ai
import Tessellane.Components
import Tessellane.Editor

// Lets the user choose one of the descriptions that the AI has made of his words. Answers with its place.
AiDialog {
    id: picker

    // Each is a PromptSuggestion.
    property var suggestions: []

    symbol: "auto_fix_high"
    title: Texts.translate("voziruroOptimizePickTitle")
    contentMaximumHeight: 0.78 * windowHeight
    isPersonal: true
    actions: [
        AiContentReportButton { scheme: picker.scheme },
        AiSecondaryButton { text: Texts.translate("cancel"); onClicked: picker.close() }
    ]

    Repeater {
        model: picker.suggestions

        PromptSuggestionCard {
            required property var modelData
            required property int index

            width: parent?.width ?? 0
            title: modelData.title
            style: modelData.style
            prompt: modelData.prompt
            onClicked: picker.closeWith(index)
        }
    }
}
