import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Console

// Where administrators begin: how the service does, and what there is to look after.
Page {
    id: page

    function refresh() {
        dashboard.refresh()
        Suggestions.summary.refresh()
    }

    title: Texts.translate("adminHomeTitle")
    breadth: Metrics.Broad

    Timer {
        interval: 60000
        running: page.visible
        repeat: true
        triggeredOnStart: true
        onTriggered: Suggestions.summary.refresh()
    }

    ColumnPane {
        margin: page.margin
        spacing: 20

        Column {
            width: parent.width
            spacing: 8

            SectionTitle { width: parent.width; text: Texts.translate("adminHomePanelTitle") }
            Label {
                width: parent.width
                text: Texts.translate("adminHomeSubtitle")
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        AnalyticsDashboard { id: dashboard; width: parent.width }
        Grid {
            id: tiles
            width: parent.width
            columns: Math.max(2, Math.floor((width + spacing) / 210))
            spacing: 10

            Repeater {
                model: ConsoleTiles.all

                AdminHomeTileView {
                    required property var modelData

                    width: (tiles.width + tiles.spacing) / tiles.columns - tiles.spacing
                    text: Texts.translate(modelData.key)
                    icon.name: modelData.icon
                    tone: modelData.tone
                    count: modelData.count?.() ?? 0
                    onClicked: Router.push(modelData.route)
                }
            }
        }
    }
}
