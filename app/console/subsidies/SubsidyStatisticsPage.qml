import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Console

// What authors get when members download their works, and how much is left for it.
Page {
    id: page

    readonly property var source: subsidies.stats
    readonly property var stats: source.value

    function refresh() { source.refresh() }

    title: Texts.translate("adminMemberSubsidyTitle")
    breadth: Metrics.Broad
    actions: IconButton {
        icon.name: "refresh"
        text: Texts.translate("commonRefresh")
        loading: page.source.loading
        onClicked: page.refresh()
    }

    Subsidies { id: subsidies }
    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: page.source.failure ? failed : page.stats ? figures : waiting
    }

    Component { id: waiting; Item { LoadingAnimation { anchors.centerIn: parent } } }
    Component {
        id: failed
        Item {
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                failure: page.source.failure
                onRetry: page.source.refresh()
            }
        }
    }
    Component {
        id: figures
        ColumnPane {
            margin: page.margin
            spacing: 12

            Label {
                width: parent.width
                text: Texts.translate("adminMemberSubsidySubtitle")
                color: AppColors.textSecondary
                leading: 1.45
                wrapMode: Text.Wrap
            }
            SubsidyCards { width: parent.width; stats: page.stats }
            SectionTitle { topPadding: 6; text: Texts.translate("adminMemberSubsidyTopAuthors"); size: 16 }
            Repeater {
                model: page.stats.topAuthors

                FigureCard {
                    id: author

                    required property var modelData // a SubsidyTopAuthor

                    width: parent.width
                    symbol: UserAvatar { implicitWidth: 40; user: author.modelData }
                    figure: Texts.translate("adminMemberSubsidyAuthorCredits",
                                            {credits: Texts.formatThousands(modelData.credits)})
                    figureTone: AppColors.accent
                    figureSize: 14

                    Label {
                        width: parent.width
                        text: author.modelData.nickname
                        font.weight: 700
                        elide: Text.ElideRight
                    }
                    Label {
                        width: parent.width
                        text: Texts.translate("adminMemberSubsidyAuthorCount", {count: author.modelData.count})
                        size: 12
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                    }
                }
            }
            EmptyStateView {
                width: parent.width
                visible: page.stats.topAuthors.length === 0
                icon: "volunteer_activism"
                title: Texts.translate("adminMemberSubsidyEmpty")
            }
        }
    }
}
