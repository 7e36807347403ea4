import QtQuick
import Tessellane.Api
import Tessellane.Components

// What a suggestion earns.
Surface {
    id: hint

    readonly property var rewards: Suggestions.meta.value

    implicitHeight: content.height + 32
    radius: 16
    color: AppColors.accentSoft
    borderWidth: 1
    borderColor: Qt.alpha(AppColors.accent, 0.25)

    Column {
        id: content
        x: 16
        y: 16
        width: parent.width - 32
        spacing: 6

        Row {
            spacing: 8

            Icon { name: "card_giftcard"; size: 20 }
            Label {
                text: Texts.translate("suggestionRewardHintTitle")
                font.weight: 700
                color: AppColors.accentStrong
            }
        }
        Label {
            width: parent.width
            text: Texts.translate("suggestionRewardHintBody", { // the usual ones, where the server tells none
                submit: hint.rewards?.submitReward ?? 10,
                tier1: hint.rewards?.smallReward ?? 300,
                tier3: hint.rewards?.greatReward ?? 1000,
                ship: hint.rewards?.shipReward ?? 200
            })
            size: 13
            leading: 1.6
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
