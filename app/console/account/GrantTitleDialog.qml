import QtQuick
import Tessellane.Components
import Tessellane.Console

// Gives somebody one of these titles.
FormDialog {
    id: dialog

    required property ShownAccount account
    required property var titles

    title: Texts.translate("adminUserGrantTitle")
    sendLabel: Texts.translate("adminUserGrant")
    canSend: titles.length > 0 && Boolean(entries.values.title_id)
    form: GrantForm { id: entries; account: dialog.account }

    Label {
        width: parent.width
        visible: dialog.titles.length === 0
        text: Texts.translate("adminUserNoTitlesToGrant")
        wrapMode: Text.Wrap
    }
    FormSelect {
        name: "title_id"
        visible: dialog.titles.length > 0
        label: Texts.translate("adminUserPickTitleLabel")
        hint: Texts.translate("adminUserPickTitle")
        options: dialog.titles.map(title => ({
            value: title.id, label: title.name,
            hint: TitleLooks.titleTypeLabel(title.titleType) + " · " + TitleLooks.titleRarityLabel(title.rarity)
        }))
    }
    FormExpiry {
        name: "expire_time"
        visible: dialog.titles.length > 0
        label: Texts.translate("adminUserTitleExpireLabel")
        hint: Texts.translate("adminPickExpireDate")
    }
    FormFailure {}
}
