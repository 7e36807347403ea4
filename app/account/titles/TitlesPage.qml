import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Account

// Lets the user choose which of his titles others see beside his name.
Page {
    title: Texts.translate("titleSelectScreen")

    OwnedTitles { id: titles }

    ListPane {
        list: titles.list

        delegate: TitleRow {
            required property var modelData

            title: modelData.title
            worn: title.id === Auth.state.user?.currentTitleId
            expired: titles.isExpired(title)
            lastDay: titles.lastDay(title)
            changing: titles.changing.running && titles.wantedId === title.id
            failure: titles.wantedId === title.id ? titles.changing.failure : ""
            onClicked: titles.toggle(title)
        }
        emptyView: EmptyStateView {
            icon: "emoji_events"
            title: Texts.translate("titleEmpty")
            subtitle: Texts.translate("titleEmptyHint")
        }
    }
}
