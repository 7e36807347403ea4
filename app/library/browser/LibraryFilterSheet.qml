import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Library

// Sets limits for the works that are shown. Nothing changes before the user applies them.
BottomSheet {
    id: sheet

    required property LibraryScope scope
    // Only of the works on this device are the colours known.
    readonly property LibraryBrowser library: scope as LibraryBrowser
    // The fields of a LibraryFilter.
    property var filter: ({})

    readonly property var sizes: [32, 52, 78, 104, 144].map(size => ({value: size, label: "≤" + size}))
    readonly property var ranges: [
        {value: "-16", label: "≤16"}, {value: "17-32", label: "17-32"},
        {value: "33-64", label: "33-64"}, {value: "65-", label: ">64"}
    ]
    readonly property var anything: [{value: undefined, label: Texts.translate("libraryFilterAny")}]
    readonly property string range: filter.minColors || filter.maxColors
                                    ? (filter.minColors ?? "") + "-" + (filter.maxColors ?? "") : ""
    // Those that are chosen but rare stand at the end, or nobody could give them up.
    readonly property var colors: {
        const common = (library?.commonColors ?? []).map(share => ({color: share.color, count: share.count}))
        const rare = filter.colors.filter(color => !common.some(share => share.color === color))
        return common.concat(rare.map(color => ({color: color, count: 0})))
    }

    function change(fields: var) { filter = Object.assign({}, filter, fields) }
    function setRange(range: var) {
        const [min, max] = (range ?? "-").split("-")
        change({minColors: min ? Number(min) : undefined, maxColors: max ? Number(max) : undefined})
    }
    function toggleColor(color: string) {
        const others = filter.colors.filter(chosen => chosen !== color)
        change({colors: others.length < filter.colors.length ? others : [...others, color]})
    }

    defaultAction: applyButton
    title: Texts.translate(library ? "libraryFilterTitle" : "libraryPublishedFilterTitle")
    subtitle: ["libraryFilterSize", "libraryFilterColorCount"].concat(library ? ["libraryFilterColors"] : [])
        .map(key => Texts.translate(key)).join(" · ")
    picture: "qrc:/assets/images/cat_peek.webp"
    hasCloseButton: true
    maximumShare: 0.86
    Component.onCompleted: {
        const now = scope.filter
        filter = {minColors: now.minColors, maxColors: now.maxColors, colors: now.colors, matchesAll: now.matchesAll,
                  maxWidth: now.maxWidth, maxHeight: now.maxHeight}
    }

    component Group: Column {
        id: group

        property alias title: title.text
        property int chosenCount: -1 // where there is none to tell
        default property alias content: inside.data

        width: parent.width
        bottomPadding: 20
        spacing: 8

        RowLayout {
            width: parent.width
            spacing: 8

            SettingTitle { id: title; Layout.fillWidth: true }
            ToneLabel {
                visible: group.chosenCount >= 0
                opacity: group.chosenCount > 0 ? 1 : 0 // keeps its room
                text: Texts.translate("assetsSelectedCount", {count: group.chosenCount})
                textSize: 11
            }
        }
        Column { id: inside; width: parent.width; spacing: 12 }
    }

    Group {
        title: Texts.translate("libraryFilterWidth")
        ChoiceChips {
            width: parent.width
            chipMargin: 11 // all on one line of a narrow window
            options: sheet.sizes.concat(sheet.anything)
            current: sheet.filter.maxWidth
            onChosen: size => sheet.change({maxWidth: size})
        }
    }
    Group {
        title: Texts.translate("libraryFilterHeight")
        ChoiceChips {
            width: parent.width
            chipMargin: 11
            options: sheet.sizes.concat(sheet.anything)
            current: sheet.filter.maxHeight
            onChosen: size => sheet.change({maxHeight: size})
        }
    }
    Group {
        title: Texts.translate("libraryFilterColorCount")
        ChoiceChips {
            width: parent.width
            options: sheet.anything.concat(sheet.ranges)
            current: sheet.range || undefined
            onChosen: range => sheet.setRange(range)
        }
    }
    Group {
        visible: sheet.library !== null
        title: Texts.translate("libraryFilterColors")
        chosenCount: sheet.filter.colors?.length ?? 0

        Label {
            width: parent.width
            visible: sheet.colors.length === 0
            text: Texts.translate(sheet.library?.isFindingColors ? "libraryFilterFindingColors"
                                                                : "libraryFilterNoColors")
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        Flow {
            width: parent.width
            spacing: 10

            Repeater {
                model: sheet.colors

                ColorSwatch {
                    required property var modelData

                    color: modelData.color
                    count: modelData.count
                    isSelected: sheet.filter.colors.includes(color)
                    onClicked: sheet.toggleColor(color)
                }
            }
        }
        PageTabs {
            id: matching
            width: parent.width
            visible: sheet.filter.colors.length > 1
            labels: [Texts.translate("libraryFilterMatchAny"), Texts.translate("libraryFilterMatchAll")]
            onCurrentChanged: if (sheet.filter.matchesAll !== (current === 1)) sheet.change({matchesAll: current === 1})

            Binding { target: matching; property: "current"; value: sheet.filter.matchesAll ? 1 : 0 }
        }
    }

    footer: RowLayout {
        Layout.fillWidth: true
        Layout.topMargin: 12
        spacing: 10

        OutlinedButton {
            Layout.preferredWidth: 120
            implicitHeight: 48
            horizontalPadding: 12
            text: Texts.translate("libraryFilterReset")
            onClicked: sheet.filter = {colors: [], matchesAll: false}
        }
        FilledButton {
            id: applyButton
            Layout.fillWidth: true
            implicitHeight: 48
            textWeight: 700
            icon.name: "check"
            text: Texts.translate("libraryFilterApply")
            onClicked: {
                sheet.scope.setFilter(sheet.filter)
                sheet.close()
            }
        }
    }
}
