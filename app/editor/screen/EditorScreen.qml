import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The editor with all its tools: the canvas with its panels around it, wherever they fit.
Rectangle {
    id: screen

    required property OpenDocument editor
    required property AiWorkspace ai
    required property Guidelines lines
    required property EditorKeys keys
    readonly property alias guides: guides
    readonly property bool isReady: editor.state === OpenDocument.Ready
    readonly property var places: layout.places
    readonly property bool hasRail: EditorPanels.toolbarLayout === "sidebar"
    readonly property real gap: places.gap
    readonly property real edge: places.edge
    readonly property real leftPanelsHeight: height - places.leftPanelsTop - places.bottom

    signal modeWanted(string mode)

    // Whoever uses the keyboard may have pressed a button that goes away now. The first one in another place goes on.
    function change(panels: var, next: Item) {
        const reason = Window.activeFocusItem?.focusReason ?? Qt.OtherFocusReason
        EditorPanels.change(panels)
        if (!canvasView.activeFocus)
            next.nextItemInFocusChain(true).forceActiveFocus(reason)
    }
    function openTools() {
        Layers.open("Tessellane.Editor/ToolSheet", {drawing: editor.drawing},
                    answer => { if (answer === "layers") openLayers() })
    }
    function openLayers() {
        Layers.open("Tessellane.Editor/LayersSheet", {drawing: editor.drawing})
    }

    // The panels are notes on it.
    Ground.isPaper: true
    color: Theme.shade("#FFF8ED", "#141016")
    Keys.forwardTo: selectionKeys

    SelectionKeys { id: selectionKeys; drawing: editor.drawing; view: canvasView }
    EditorLayout {
        id: layout
        width: screen.width
        height: screen.height
        hasRail: screen.hasRail
        isRailExpanded: EditorPanels.settings.toolRailExpanded
        railHeight: rail.heightInOneColumn
        hasRulers: CanvasDisplay.settings.showRuler
        wantsLayers: EditorPanels.settings.layerPanelVisible
        wantsColors: EditorPanels.settings.colorPanelVisible
        optionsHeight: options.visible ? options.height : 0
    }

    CanvasShadow { view: canvasView; canvas: editor.drawing.size }
    EditorCanvas {
        id: canvasView
        anchors.fill: parent
        drawing: editor.drawing
        leftInset: screen.places.left
        topInset: screen.places.top
        rightInset: screen.places.right
        bottomInset: screen.places.bottom
        Keys.forwardTo: selectionKeys // before the mark on the canvas takes them
        onTextWanted: cell => FloatingGuard.settle(drawing, () =>
            Layers.open("Tessellane.Editor/TextDialog", {drawing, cell}))
    }
    Connections {
        target: PatternPlacer
        function onPlaced(drawing: Drawing) { if (drawing === editor.drawing) canvasView.fitToView() }
    }
    ReferenceLayer { view: canvasView }
    GuidelineLayer {
        id: guides
        view: canvasView
        canvas: editor.drawing.size
        places: screen.places
        lines: screen.lines
    }
    CanvasRulers { view: canvasView; canvas: editor.drawing.size }
    CanvasInfoChip {
        // In the very corner, unless a panel reaches down to it.
        x: Math.max(rail.lowerEdge, layersCard.lowerEdge) < y ? screen.edge : screen.places.left
        y: parent.height - screen.places.bottom - height
        visible: CanvasDisplay.settings.showCanvasInfo
        canvas: editor.drawing.size
        cell: canvasView.hoveredCell
    }

    RoundPanelButton {
        x: screen.edge
        y: screen.edge
        symbol: "arrow_back"
        text: Texts.translate("editorExit")
        onClicked: screen.editor.leave()
    }
    PanelCard {
        id: layersCard

        readonly property real lowerEdge: visible ? y + height : 0

        x: screen.places.layersLeft
        y: screen.places.leftPanelsTop
        width: screen.places.layersWidth
        height: Math.min(layers.implicitHeight + 41, screen.leftPanelsHeight)
        visible: screen.places.hasLayers

        PanelHeader {
            width: parent.width
            symbol: "layers"
            title: Texts.translate("editorLayers")
            closeSymbol: "chevron_left"
            closeText: Texts.translate("editorCollapseToolbar")
            onClosed: screen.change({layerPanelVisible: false}, rail)
        }
        Divider { y: 40; width: parent.width }
        LayersPanel {
            id: layers
            anchors { fill: parent; topMargin: 41 }
            drawing: editor.drawing
            buttonBelowList: true
        }
    }

    ToolRail {
        id: rail

        readonly property real lowerEdge: visible ? y + height : 0

        drawing: editor.drawing
        x: screen.edge
        y: screen.places.leftPanelsTop
        width: screen.places.railWidth
        height: Math.min(implicitHeight, screen.leftPanelsHeight)
        visible: screen.hasRail && EditorPanels.settings.toolRailExpanded
        columns: screen.places.toolColumns
        onLayersToggled: {
            if (!screen.places.canHaveLayers)
                screen.openLayers()
            else if (EditorPanels.settings.layerPanelVisible)
                EditorPanels.change({layerPanelVisible: false})
            else
                screen.change({layerPanelVisible: true}, layersCard)
        }
        onLayersDrawn: Layers.open("Tessellane.Editor/LayersDrawer", {drawing: editor.drawing})
        onCollapsed: screen.change({toolRailExpanded: false}, railButton)
    }
    RoundPanelButton {
        id: railButton
        x: screen.edge
        y: screen.places.leftPanelsTop
        visible: screen.hasRail && !EditorPanels.settings.toolRailExpanded
        symbol: ToolList.iconOf(Tools.settings.tool)
        text: Texts.translate("editorExpandToolbar")
        onClicked: screen.change({toolRailExpanded: true}, rail)
    }

    PanelCard {
        id: topBar
        anchors { top: parent.top; right: parent.right; topMargin: screen.edge; rightMargin: screen.gap }
        width: screen.places.hasColors ? screen.places.colorsWidth : actions.implicitWidth + 8
        height: screen.places.hasColors ? parent.height - screen.edge - screen.places.bottom : 44

        EditorActionRow {
            id: actions
            x: 4
            y: 4
            width: parent.width - 8
            document: editor
            sizeClass: screen.places.sizeClass
            onViewReset: canvasView.fitToView()
            onGuidelinesWanted: guides.manage()
            onModeWanted: mode => screen.modeWanted(mode)
        }
        Loader {
            id: colors
            anchors { fill: parent; topMargin: 44 }
            active: screen.places.hasColors && screen.isReady
            sourceComponent: ColorPanel {
                drawing: editor.drawing
                onCollapsed: screen.change({colorPanelVisible: false}, colorsButton)
            }
        }
    }
    RoundPanelButton {
        id: colorsButton
        anchors { top: topBar.bottom; right: parent.right; topMargin: 8; rightMargin: screen.gap }
        visible: screen.hasRail && screen.places.sizeClass === "full" && !screen.places.hasColors
        symbol: "palette"
        text: Texts.translate("editorColorGroup")
        onClicked: screen.change({colorPanelVisible: true}, colors)
    }

    PanelCard {
        id: options

        // The dock has its own buttons for the colour and the pen.
        readonly property bool floats: !screen.hasRail

        x: floats ? screen.edge : 0
        y: parent.height - height - (floats ? 76 : 0)
        width: parent.width - (floats ? screen.edge + screen.gap : 0)
        height: Math.min(column.implicitHeight + (floats ? 12 : 0), Math.max(0.38 * screen.height, 48))
        visible: !floats || !toolOptions.takesColor
        radius: floats ? 14 : 0
        color: toolOptions.ground
        borderWidth: floats ? 1 : 0
        borderColor: WorkspaceColors.line
        shadows: Shadow { color: options.floats ? AppColors.cardShadow : "transparent"; y: 2; blur: 6 }

        ScrollingColumn {
            id: column
            anchors { fill: parent; topMargin: options.floats ? 6 : 0; bottomMargin: anchors.topMargin }
            margin: options.floats ? 6 : 0

            ToolOptions {
                id: toolOptions
                width: parent.width
                active: screen.isReady
                drawing: editor.drawing
                ai: screen.ai
                hasColorPanel: screen.places.hasColors || !screen.hasRail
                leastHeight: hasColorPanel ? 40 : 64 // as high as the colours, so that nothing moves with the tool
                onGuidelinesWanted: guides.manage()
            }
        }
    }
    InnerCorners {
        x: CanvasDisplay.settings.showRuler ? 20 : 0
        y: options.y - height
        width: parent.width - x
        visible: !options.floats
        isAtFoot: true
        color: toolOptions.ground
    }
    CompactToolStrip {
        anchors { left: parent.left; bottom: parent.bottom; leftMargin: screen.edge; bottomMargin: screen.gap }
        visible: !screen.hasRail
        onToolWanted: screen.openTools()
        onColorWanted: ColorChoice.open(editor.drawing)
        onPenSizeWanted: Layers.open("Tessellane.Editor/PenSheet")
    }
    ColorCodeHint {
        x: parent.width - screen.places.right - width
        y: screen.places.top
        keys: screen.keys
    }
    ReferenceOverlay {
        // The colours stay in sight.
        anchors { fill: parent; rightMargin: screen.places.hasColors ? screen.places.right - screen.gap : 0 }
        drawing: editor.drawing
    }
    // After a field, the keys are the canvas's again as soon as the user goes on elsewhere.
    MouseArea {
        anchors.fill: parent
        acceptedButtons: Qt.AllButtons
        propagateComposedEvents: true // the PressGuard looks for what lies below
        onPressed: mouse => {
            mouse.accepted = false
            const field = Window.activeFocusItem
            if (field instanceof TextInput && !field.contains(mapToItem(field, mouse.x, mouse.y)))
                canvasView.forceActiveFocus()
        }
    }
}
