import QtQuick
import Tessellane.Components
import Tessellane.Console

// The titles that an account has.
AccountSection {
    id: section

    required property ShownAccount account
    readonly property var titles: account.record?.titles ?? []

    symbol: "emoji_events"
    title: Texts.translate("adminUserTitleSection")
    hint: Texts.translate("adminUserTitleCount", {count: titles.length})
    emptyText: titles.length === 0 ? Texts.translate("adminTitleEmpty") : ""
    tools: TonalButton {
        icon.name: "add"
        text: Texts.translate("adminUserGrantTitle")
        loading: section.account.changing.subjects.includes("grant")
        enabled: !section.account.busy
        onClicked: section.account.offerTitles()
    }

    Repeater {
        model: section.titles

        UserTitleCard {
            id: card
            width: parent.width
            busy: section.account.busy
            changing: section.account.changing.subjects.includes(modelData.titleId)
            onRevoked: Layers.confirm({
                title: Texts.translate("adminUserRevokeTitle"),
                message: Texts.translate("adminUserRevokeTitleConfirm", {name: modelData.titleName}),
                confirmLabel: Texts.translate("adminUserRevoke"),
                destructive: true
            }, () => section.account.revokeTitle(card.modelData.titleId))
        }
    }
}
