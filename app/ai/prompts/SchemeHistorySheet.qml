import QtQuick
import Tessellane.Ai
import Tessellane.Components

// What the user has asked the AI for before. Answers with a PromptHistoryEntry, whose selectedIndex is the scheme that
// he takes again.
BottomSheet {
    id: sheet

    property string openId

    title: Texts.translate("voziruroSchemeHistoryTitle")
    symbol: "history"
    hasCloseButton: true
    maximumShare: 0.78

    SchemeHistory { id: history }

    EmptyStateView {
        width: parent.width
        visible: history.entries.length === 0
        icon: "history"
        title: Texts.translate("voziruroSchemeHistoryEmpty")
    }
    Column {
        width: parent.width
        spacing: 10

        Repeater {
            model: history.entries

            SchemeHistoryCard {
                width: parent?.width ?? 0 // none any more when the sheet goes
                isOpen: modelData.id === sheet.openId
                onToggled: sheet.openId = isOpen ? "" : modelData.id
                onRemoved: history.remove(modelData.id)
                onTaken: index => sheet.closeWith(history.select(modelData, index))
            }
        }
    }
}
