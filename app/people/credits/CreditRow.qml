import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.People

// Credits that came or went.
Card {
    id: row

    // A CreditTransaction.
    required property var modelData
    required property CreditTexts texts
    readonly property bool isSpent: modelData.type === "consume"
    readonly property color tone: isSpent ? AppColors.danger : AppColors.success

    implicitHeight: Math.max(68, words.implicitHeight + 24)

    RowLayout {
        anchors { fill: parent; leftMargin: 14; rightMargin: 16 }
        spacing: 12

        IconBadge {
            implicitWidth: 38
            implicitHeight: 38
            radius: 12
            symbol: row.isSpent ? "remove" : "add"
            tone: row.tone
        }
        ColumnLayout {
            id: words
            spacing: 3

            Label {
                Layout.fillWidth: true
                text: Texts.translate(row.texts.titleKey(row.modelData))
                font.weight: 700
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Label {
                readonly property string kind: row.texts.kindKey(row.modelData)

                Layout.fillWidth: true
                text: [kind && Texts.translate(kind), Language.code && Language.minute && row.texts.age(row.modelData),
                       Texts.translate("creditBalanceAfter",
                                       {balance: row.modelData.balanceAfter})]
                      .filter(Boolean).join(" · ")
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
        }
        Label {
            // Some servers send what was spent as a negative number.
            text: (row.isSpent ? "−" : "+") + Texts.formatThousands(Math.abs(row.modelData.amount))
            size: 17
            font.weight: 900
            color: row.tone
        }
    }
}
