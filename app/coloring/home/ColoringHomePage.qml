import QtQuick
import Tessellane.Coloring
import Tessellane.Components

// The works that can be coloured by numbers, and beside them the user's own.
Page {
    id: page

    title: Texts.translate("coloringTitle")
    breadth: Metrics.Broad
    head: [
        PageTabs {
            id: tabs
            width: Math.min(parent.width, 480)
            labels: [Texts.translate("coloringHomeRecommended"), Texts.translate("coloringHomeMyColoring")]
        },
        DifficultyBar {
            width: Math.min(parent.width, 640)
            visible: tabs.current === 0
            difficulty: coloring.difficulty
            onChosen: difficulty => coloring.difficulty = difficulty
        },
        PartTabs {
            visible: tabs.current === 1
            parts: [{value: "pending", label: "coloringHomePendingTab"},
                    {value: "completed", label: "coloringHomeCompletedTab"}]
            counts: coloring.counts
            current: coloring.part
            onChosen: part => coloring.part = part
        }
    ]

    ColoringHome { id: coloring }

    component Cards: ListPane {
        columns: width >= 900 ? 4 : width >= 600 ? 3 : 2
        gap: 12
        margin: page.margin
        focus: visible
    }
    Cards {
        visible: tabs.current === 0
        list: coloring.works
        delegate: Component { ColoringArtworkCard { home: coloring } }
        emptyView: Component {
            EmptyStateView { icon: "brush"; title: Texts.translate("coloringHomeRecommendedEmpty") }
        }
    }
    Cards {
        visible: tabs.current === 1
        list: coloring.records
        delegate: Component { ColoringRecordCard { home: coloring } }
        emptyView: Component {
            EmptyStateView {
                icon: "brush"
                title: Texts.translate("coloringHomeMyColoringEmpty")
                actionText: coloring.part === "pending" ? Texts.translate("coloringHomeRecommended") : ""
                onAction: tabs.current = 0
            }
        }
    }
}
