import QtQuick
import Tessellane.Components
import Tessellane.Console

// How the subsidy is set, and what of it is spent.
Column {
    id: cards

    required property var stats // a SubsidyStats
    readonly property bool isUnlimited: stats.monthlyBudget <= 0
    readonly property real share: isUnlimited ? 0 : stats.monthlySpent / stats.monthlyBudget
    readonly property color budgetTone: share >= 0.9 ? AppColors.danger
                                        : share >= 0.7 ? AppColors.warning : AppColors.accent

    spacing: 12

    component Figure: Column {
        id: figure

        property string label
        property real value
        property color tone

        width: (parent.width - 2 * parent.spacing) / 3

        Label {
            width: parent.width
            text: Texts.formatThousands(figure.value)
            size: 24
            font.weight: 900
            color: figure.tone
            shrinks: true
        }
        Label {
            width: parent.width
            text: figure.label
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }

    Card {
        id: state

        readonly property color tone: cards.stats.enabled ? AppColors.success : AppColors.danger

        width: parent.width
        implicitHeight: words.height + 28

        IconBadge {
            id: badge
            x: 16
            anchors.verticalCenter: parent.verticalCenter
            implicitWidth: 40
            implicitHeight: 40
            symbol: cards.stats.enabled ? "verified" : "pause_circle"
            tone: state.tone
        }
        Column {
            id: words
            anchors {
                left: badge.right; leftMargin: 12
                right: parent.right; rightMargin: 16
                verticalCenter: parent.verticalCenter
            }
            spacing: 2

            Label {
                width: parent.width
                text: Texts.translate(cards.stats.enabled ? "adminMemberSubsidyEnabled" : "adminMemberSubsidyDisabled")
                font.weight: 700
                color: state.tone
                wrapMode: Text.Wrap
            }
            Label {
                visible: cards.stats.date !== ""
                text: Texts.translate("adminMemberSubsidyDate", {date: cards.stats.date})
                size: 12
                color: AppColors.textSecondary
            }
        }
    }
    Card {
        width: parent.width
        implicitHeight: budget.height + 32

        Column {
            id: budget
            x: 16
            y: 16
            width: parent.width - 32
            spacing: 10

            Flow {
                width: parent.width
                spacing: 8

                Label { text: Texts.translate("adminMemberSubsidyMonthlyBudget"); font.weight: 700 }
                Label {
                    text: cards.isUnlimited ? Texts.translate("adminMemberSubsidyMonthlyUnlimited")
                        : Texts.translate("adminMemberSubsidyMonthlyBudgetValue", {
                            spent: Texts.formatThousands(cards.stats.monthlySpent),
                            budget: Texts.formatThousands(cards.stats.monthlyBudget)
                        })
                    font.weight: 700
                    color: cards.budgetTone
                }
            }
            ShareBar { width: parent.width; implicitHeight: 8; share: cards.share; tone: cards.budgetTone }
            Label {
                width: parent.width
                text: cards.isUnlimited
                    ? Texts.translate("adminMemberSubsidyMonthlySpent",
                                      {spent: Texts.formatThousands(cards.stats.monthlySpent)})
                    : Texts.translate("adminMemberSubsidyMonthlyRemaining",
                                      {remaining: Texts.formatThousands(cards.stats.monthlyRemaining)})
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
    }
    Card {
        width: parent.width
        implicitHeight: summary.height + 32

        Column {
            id: summary
            x: 16
            y: 16
            width: parent.width - 32
            spacing: 10

            Label { text: Texts.translate("adminMemberSubsidySummary"); font.weight: 700 }
            Row {
                width: parent.width
                spacing: 12

                Figure {
                    label: Texts.translate("adminMemberSubsidyTotalCredits")
                    value: cards.stats.totalCredits
                    tone: AppColors.accent
                }
                Figure {
                    label: Texts.translate("adminMemberSubsidyTotalCount")
                    value: cards.stats.totalCount
                    tone: Theme.shade("#7C4DFF", "#B79CFF")
                }
                Figure {
                    label: Texts.translate("adminMemberSubsidyUniqueAuthors")
                    value: cards.stats.uniqueAuthors
                    tone: AppColors.success
                }
            }
        }
    }
    Card {
        width: parent.width
        implicitHeight: limit.height + 28

        Icon { id: shield; x: 16; anchors.verticalCenter: parent.verticalCenter; name: "shield" }
        Label {
            id: limit
            anchors {
                left: shield.right; leftMargin: 12
                right: parent.right; rightMargin: 16
                verticalCenter: parent.verticalCenter
            }
            text: Texts.translate("adminMemberSubsidyDailyLimit",
                                  {user: cards.stats.dailyUserLimit, author: cards.stats.dailyAuthorLimit})
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
