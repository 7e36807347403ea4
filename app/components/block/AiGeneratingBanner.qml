import QtQuick
import Tessellane.Components

// Tells that the AI is writing the texts of the page.
BlockBanner {
    color: BlockColors.yellow
    isBusy: true
    text: Texts.translate("topicCreateAiGenerating")
    textFont.capitalization: Font.AllUppercase
}
