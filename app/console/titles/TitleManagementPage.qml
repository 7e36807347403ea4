import QtQuick
import Tessellane.Components
import Tessellane.Console

// The titles that accounts can get.
ConsolePage {
    id: page

    function edit(title: var) {
        Layers.open("Tessellane.Console/TitleEditDialog", {editing: title}, () => titles.entries.refresh())
    }

    title: Texts.translate("adminTitleManagement")
    list: titles
    parts: [{value: 0, label: Texts.translate("adminFilterAllTypes")},
            ...TitleLooks.codes(TitleLooks.typeKeys)]
    choices: ChoiceChips {
        width: parent.width
        options: [{value: -1, label: Texts.translate("adminFilterAllStatus")},
                  {value: 1, label: Texts.translate("adminEnabled")},
                  {value: 0, label: Texts.translate("statusDisabled")}]
        current: titles.status
        onChosen: value => titles.status = value
    }
    emptyIcon: "emoji_events"
    emptyText: Texts.translate("adminTitleEmpty")
    bottomPadding: adding.room
    foot: PageButton {
        id: adding
        symbol: "add"
        text: Texts.translate("adminTitleCreate")
        onClicked: page.edit()
    }
    delegate: TitleCatalogueCard {
        id: card
        busy: titles.changing.running
        changing: titles.changing.subjects.includes(modelData.id)
        onToggled: titles.setEnabled(modelData, modelData.status !== 1)
        onEdited: page.edit(modelData)
        onDeleted: Layers.confirm({
            title: Texts.translate("adminTitleDelete"),
            message: Texts.translate("adminTitleDeleteConfirmBody", {name: modelData.name}),
            confirmLabel: Texts.translate("commonDelete"),
            destructive: true
        }, () => titles.remove(card.modelData))
    }

    TitleCatalogue { id: titles; part: 0 }
}
