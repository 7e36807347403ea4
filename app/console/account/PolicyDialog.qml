import QtQuick
import Tessellane.Components
import Tessellane.Console

// Sets what somebody may publish.
FormDialog {
    id: dialog

    required property ShownAccount account
    // Of the policy that is changed, if any.
    property string actionType
    readonly property var actions: [...new Set([...AccountLooks.policyActions, actionType])].filter(Boolean)

    title: Texts.translate(actionType ? "adminUserPolicyEdit" : "adminUserPolicyAdd")
    preferredWidth: 480
    form: PolicyForm {
        id: entries
        account: dialog.account
        Component.onCompleted: chooseAction(dialog.actionType || dialog.actions[0])
    }

    Column {
        width: parent.width
        spacing: 8

        FieldLabel { text: Texts.translate("adminUserPolicyActionType") }
        ChoiceChips {
            width: parent.width
            options: dialog.actions.map(action => ({value: action, label: AccountLooks.policyActionTypeLabel(action)}))
            current: entries.values.action_type
            onChosen: action => entries.chooseAction(action)
        }
    }
    FormSwitch { name: "is_allowed"; text: Texts.translate("adminUserPolicyAllowExec") }
    FormSwitch { name: "review_exempt"; text: Texts.translate("adminUserExempt") }
    FormNumber {
        name: "daily_limit"
        label: Texts.translate("adminUserPolicyDailyLimitLabel")
        placeholderText: Texts.translate("adminUserPolicyNoLimit")
        next: remark
    }
    FormExpiry {
        name: "expire_at"
        label: Texts.translate("adminUserPolicyExpireLabel")
        hint: Texts.translate("adminPickDueDate")
    }
    FormLine { id: remark; name: "remark"; label: Texts.translate("adminFieldRemark") }
    FormFailure {}
}
