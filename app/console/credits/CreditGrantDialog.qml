import QtQuick
import Tessellane.Components
import Tessellane.Console

// Gives somebody credits. Nobody can take them back, so it tells before what he will have then.
FormDialog {
    id: dialog

    required property UserCredits credits
    property string nickname

    title: Texts.translate("adminUserCreditRechargeTitle")
    sendLabel: Texts.translate("adminUserCreditConfirmRecharge")
    canSend: grant.isReady && !grant.unanswered
    form: CreditGrantForm { id: grant; credits: dialog.credits }

    Label {
        width: parent.width
        visible: text !== ""
        text: dialog.nickname
        font.weight: 700
        wrapMode: Text.Wrap
    }
    Loader {
        width: parent.width
        focus: true
        sourceComponent: grant.isReady ? grant.unanswered ? question : fields : grant.loading.failure ? failed : waiting
    }

    Component { id: question; UnansweredGrant { grant: dialog.form } }
    Component {
        id: fields
        Column {
            spacing: 14

            FormNumber { focus: true; name: "amount"; label: Texts.translate("adminUserCreditAmountLabel") }
            FormExpiry {
                name: "expire_at"
                label: Texts.translate("adminUserCreditExpireLabel")
                hint: Texts.translate("adminPickExpireDate")
            }
            FormLine { name: "remark"; label: Texts.translate("adminFieldRemark") }
            Column {
                width: parent.width

                Label {
                    text: Texts.translate("adminUserCreditCurrentBalance")
                    size: 12
                    color: AppColors.textSecondary
                }
                Label {
                    width: parent.width
                    text: [grant.balance, grant.balanceAfter].filter(sum => sum !== undefined)
                        .map(sum => Texts.formatThousands(sum)).join(" → ")
                    size: 24
                    font.weight: 800
                    color: AppColors.accentStrong
                    shrinks: true
                }
            }
            FormFailure {}
        }
    }
    Component {
        id: waiting
        Item {
            implicitHeight: 150
            ProgressRing { anchors.centerIn: parent; size: 30 }
        }
    }
    Component {
        id: failed
        LoadFailedView {
            isPart: true
            failure: grant.loading.failure
            onRetry: grant.open()
        }
    }
}
