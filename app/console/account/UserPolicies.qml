import QtQuick
import Tessellane.Components
import Tessellane.Console

// What holds for an account alone when it publishes something.
AccountSection {
    id: section

    required property ShownAccount account
    readonly property var policies: account.record?.policies ?? []

    function edit(actionType: string) {
        Layers.open("Tessellane.Console/PolicyDialog", {account, actionType})
    }

    symbol: "policy"
    title: Texts.translate("adminUserPolicySection")
    hint: Texts.translate("adminUserPolicyPriorityHint")
    emptyText: policies.length === 0 ? Texts.translate("adminUserPolicyEmpty") : ""
    tools: TonalButton {
        icon.name: "add"
        text: Texts.translate("adminUserPolicyAdd")
        enabled: !section.account.busy
        onClicked: section.edit("")
    }

    Repeater {
        model: section.policies

        ActionPolicyCard {
            id: card
            width: parent.width
            busy: section.account.busy
            changing: section.account.changing.subjects.includes(modelData.actionType)
            onEdited: section.edit(modelData.actionType)
            onDeleted: Layers.confirm({
                title: Texts.translate("adminUserPolicyDelete"),
                message: Texts.translate("adminUserPolicyDeleteConfirm", {action: heading}),
                confirmLabel: Texts.translate("commonDelete"),
                destructive: true
            }, () => section.account.removePolicy(card.modelData.actionType))
        }
    }
}
