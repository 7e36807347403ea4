import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Home

// Asks which works of the feed shall be seen, and in which order. Nothing changes until the user says so.
Popover {
    id: panel

    required property var search
    property var wanted: ({width: search.width, height: search.height, colorMin: search.colorMin,
                           colorMax: search.colorMax, sort: search.sort})
    readonly property var usual: ({width: 0, height: 0, colorMin: 0, colorMax: 0, sort: "latest"})
    readonly property bool isUsual: Object.keys(usual).every(name => wanted[name] === usual[name])

    readonly property var sides: [0, 20, 30, 40, 48, 52, 58, 78, 80, 100, 104]
        .map(side => ({value: side, label: side || Texts.translate("homeTagAll")}))
    readonly property var colorRanges: [{value: 0, label: Texts.translate("homeTagAll")},
        {value: 1, to: 16, label: "≤16"}, {value: 17, to: 32, label: "17-32"}, {value: 33, to: 64, label: "33-64"},
        {value: 65, label: ">64"}]

    function want(values: var) { wanted = Object.assign({}, wanted, values) }

    margins: 12
    padding: 0
    radius: 18
    x: parent.width - width
    y: parent.height + 8
    width: Math.min(windowWidth - 24, 360)
    height: Math.min(column.implicitHeight, windowHeight - 24)
    barrierColor: "#0F000000"
    defaultAction: confirm

    component Heading: RowLayout {
        property alias symbol: symbol.name
        property alias text: title.text

        width: parent.width
        spacing: 6

        Icon { id: symbol; size: 15 }
        Label { id: title; size: 12.5; font.weight: 700; Accessible.role: Accessible.Heading }
        Divider { Layout.fillWidth: true; Layout.leftMargin: 4 }
    }
    component Choice: Column {
        id: choice

        property alias text: caption.text
        property alias options: chips.options
        property alias current: chips.current

        signal chosen(value: var)

        width: parent.width
        spacing: 6

        Label { id: caption; size: 12; color: AppColors.textSecondary }
        ChoiceChips {
            id: chips
            width: parent.width
            spacing: 6
            onChosen: value => choice.chosen(value)
        }
    }

    contentItem: ScrollingColumn {
        id: column
        focus: true
        margin: 16
        spacing: 10
        bottomPadding: 16

        RowLayout {
            width: parent.width
            height: 56
            spacing: 4

            Label {
                Layout.fillWidth: true
                text: Texts.translate("homeFilterTitle")
                size: 17
                font.weight: 700
                elide: Text.ElideRight
                shrinks: true
                Accessible.role: Accessible.Heading
            }
            IconButton {
                enabled: !panel.isUsual
                icon.name: "restart_alt"
                text: Texts.translate("imageToPixelReset")
                onClicked: panel.want(panel.usual)
            }
            FilledButton {
                id: confirm
                implicitHeight: 34
                horizontalPadding: 18
                text: Texts.translate("homeFilterApply")
                onClicked: panel.closeWith(panel.wanted)
            }
        }
        Heading { symbol: "aspect_ratio"; text: Texts.translate("artworkCanvasSize") }
        Choice {
            text: Texts.translate("homeFilterWidth")
            options: panel.sides
            current: panel.wanted.width
            onChosen: value => panel.want({width: value === current ? 0 : value})
        }
        Choice {
            text: Texts.translate("homeFilterHeight")
            options: panel.sides
            current: panel.wanted.height
            onChosen: value => panel.want({height: value === current ? 0 : value})
        }
        Label {
            width: parent.width
            text: Texts.translate("homeFilterSizeHint")
            size: 11
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        Heading { symbol: "palette"; text: Texts.translate("artworkColorCount") }
        SegmentedChoice {
            width: parent.width
            options: panel.colorRanges
            current: panel.wanted.colorMin || Number(panel.wanted.colorMax > 0)
            onChosen: value => {
                const range = panel.colorRanges.find(range => range.value === value && value !== current)
                panel.want({colorMin: value > 1 && range ? value : 0, colorMax: range?.to ?? 0})
            }
        }
        Heading { symbol: "sort"; text: Texts.translate("extractorSortBy") }
        SegmentedChoice {
            width: parent.width
            options: [{value: "recommended", label: Texts.translate("homeSortRecommended")},
                      {value: "latest", label: Texts.translate("homeSortLatest")},
                      {value: "hot", label: Texts.translate("homeSortHot")}]
            current: panel.wanted.sort
            onChosen: value => panel.want({sort: value})
        }
    }
}
