import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Console

// An entry in the ledger of all users. It leads to its user.
PressableCard {
    id: row

    required property var modelData // a CreditLedgerEntry
    readonly property bool isGain: modelData.txType === 2 || modelData.txType === 3
    readonly property string scene: LedgerTexts.sceneText(modelData.scene)

    enabled: modelData.userUuid !== ""
    focusRadius: 19
    text: modelData.nickname ?? Texts.translate("adminNoName")
    Accessible.description: [card.figure, scene, balance.text, time.text].join("\n")

    contentItem: FigureCard {
        id: card
        symbol: UserAvatar { implicitWidth: 40; user: row.modelData }
        picture: AiJobThumbnail { entry: row.modelData }
        // Some servers send what was spent as a negative number.
        figure: (row.isGain ? "+" : "−") + Texts.formatThousands(Math.abs(row.modelData.amount))
        figureTone: row.isGain ? AppColors.success : AppColors.danger

        Row {
            width: parent.width
            spacing: 6

            Label {
                width: Math.min(implicitWidth, parent.width - (number.visible ? number.width + 6 : 0))
                text: row.text
                font.weight: 700
                elide: Text.ElideRight
            }
            Label {
                id: number
                anchors.verticalCenter: parent.verticalCenter
                visible: row.modelData.publicId !== undefined
                text: "ID:" + row.modelData.publicId
                size: 11
                color: AppColors.textSecondary
            }
        }
        Flow {
            width: parent.width
            spacing: 6

            ToneLabel {
                visible: row.scene !== ""
                text: row.scene
                textSize: 11
                maximumWidth: parent.width
                tone: AppColors.textSecondary
            }
            Label {
                id: balance
                height: 22
                text: Texts.translate("adminLedgerBalance",
                                      {balance: Texts.formatThousands(row.modelData.balanceAfter)})
                size: 12
                color: AppColors.textSecondary
            }
        }
        Label {
            id: time
            text: ReviewLooks.formatAdminDateTime(row.modelData.createdAt)
            size: 12
            color: AppColors.textSecondary
        }
    }
}
