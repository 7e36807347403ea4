import QtQuick
import Tessellane.Api
import Tessellane.Components

// What a suggestion earns.
Surface {
    id: hint

    // The usual rewards, until the server tells the present ones.
    readonly property var rewards: Suggestions.meta.value
        ?? {submitReward: 10, smallReward: 300, greatReward: 1000, shipReward: 200}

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
            text: Texts.translate("suggestionRewardHintBody", {
                submit: hint.rewards.submitReward,
                tier1: hint.rewards.smallReward,
                tier3: hint.rewards.greatReward,
                ship: hint.rewards.shipReward
            })
            size: 13
            leading: 1.6
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
