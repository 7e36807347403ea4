import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// How large the canvas is and what it shows around the picture. The canvas shows each choice at once; they hold when the
// user confirms, and all go back when he doesn't.
InputDialog {
    id: dialog

    required property Drawing drawing
    // The basic editor has only one layout.
    property bool hasLayouts: true
    readonly property var display: CanvasDisplay.settings
    property var displayBefore
    property string toolbarLayout: EditorPanels.toolbarLayout

    anchors.centerIn: undefined
    x: windowWidth - width - 12
    y: 12
    preferredWidth: 336 // the four sizes in one row
    contentMaximumHeight: Math.max(windowHeight - 160, 100)
    contentSpacing: 4
    barrierColor: "transparent" // one looks at the canvas meanwhile
    title: Texts.translate("editorCanvasSettings")
    confirmText: Texts.translate("editorApply")
    onConfirmed: {
        const hasWidth = widthField.check()
        if (!heightField.check() || !hasWidth)
            return
        drawing.resize(Qt.size(Number(widthField.text), Number(heightField.text)))
        EditorPanels.toolbarLayout = toolbarLayout
        closeWith(true)
    }

    Component.onCompleted: displayBefore = CanvasDisplay.copyOfSettings()
    onAboutToHide: if (!answer) CanvasDisplay.settings = displayBefore

    component Heading: Label {
        topPadding: 12
        bottomPadding: 4
        size: 12
        font.weight: 700
        color: AppColors.textSecondary
    }
    component SideField: NumberField {
        required property int before

        smallest: 1
        largest: Drawing.LargestSide
        width: (parent.width - parent.spacing) / 2
        padding: 10
        size: 14
        text: before
    }
    component Switch: OptionRow {
        required property string setting

        isSwitch: true
        isOn: dialog.display[setting]
        onClicked: CanvasDisplay.toggle(setting)
    }

    Heading { topPadding: 0; text: Texts.translate("editorCanvasSize") }
    Row {
        width: parent.width
        spacing: 8

        SideField {
            id: widthField
            label: Texts.translate("createCanvasWidthLabel")
            before: dialog.drawing?.size.width ?? 0 // the page may be closing
        }
        SideField {
            id: heightField
            label: Texts.translate("createCanvasHeightLabel")
            before: dialog.drawing?.size.height ?? 0
        }
    }
    Flow {
        width: parent.width
        topPadding: 8
        spacing: 4

        Repeater {
            model: [16, 32, 64, 128]

            ChoiceChip {
                required property int modelData

                text: `${modelData}×${modelData}`
                selected: widthField.text === String(modelData) && heightField.text === String(modelData)
                onClicked: widthField.text = heightField.text = modelData
            }
        }
    }

    Heading { visible: dialog.hasLayouts; text: Texts.translate("editorToolbarLayoutTitle") }
    ChoiceChips {
        width: parent.width
        visible: dialog.hasLayouts
        options: [{value: "sidebar", label: Texts.translate("editorToolbarLayoutSidebar")},
                  {value: "dock", label: Texts.translate("editorToolbarLayoutDock")}]
        current: dialog.toolbarLayout
        onChosen: layout => dialog.toolbarLayout = layout
    }

    Heading { text: Texts.translate("editorCanvasView") }
    Switch { setting: "showGrid"; icon.name: "grid_on"; text: Texts.translate("showGrid") }
    DisplayColor {
        visible: dialog.display.showGrid
        setting: "gridColor"
        text: Texts.translate("editorGridColor")
    }
    Switch {
        visible: dialog.display.showGrid
        setting: "showSectionGrid"
        icon.name: "grid_4x4"
        text: Texts.translate("editorShowSectionGrid")
    }
    SectionLines {
        visible: dialog.display.showGrid && dialog.display.showSectionGrid
        title: Texts.translate("editorSectionGridMinor")
        settings: ({interval: "sectionMinorInterval", lineWidth: "sectionMinorWidth", color: "sectionMinorColor"})
        from: 2
        to: 16
    }
    SectionLines {
        visible: dialog.display.showGrid && dialog.display.showSectionGrid
        title: Texts.translate("editorSectionGridMajor")
        settings: ({interval: "sectionMajorInterval", lineWidth: "sectionMajorWidth", color: "sectionMajorColor"})
        to: 64
        stepSize: 4
    }
    Switch { setting: "showColorCodes"; icon.name: "pin"; text: Texts.translate("imageToPixelShowColorCodes") }
    Switch {
        setting: "checkerboardBackground"
        icon.name: "texture"
        text: Texts.translate("editorCheckerboardBackground")
    }
    DisplayColor {
        visible: !dialog.display.checkerboardBackground
        setting: "backgroundColor"
        text: Texts.translate("editorBackgroundColor")
    }
    DisplayColor {
        visible: dialog.display.checkerboardBackground
        setting: "checkerColorA"
        text: Texts.translate("editorColor1")
    }
    DisplayColor {
        visible: dialog.display.checkerboardBackground
        setting: "checkerColorB"
        text: Texts.translate("editorColor2")
    }
}
