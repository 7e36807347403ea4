import QtQuick
import Tessellane.Ai
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Holds the open document, whichever of the two editors the user sees it in: so changing between them loses nothing.
FocusScope {
    id: page

    property string docId
    // "advanced" or "basic".
    property string openMode: EditorPanels.openMode
    property var artworkId
    // The user was asked already whether the document takes the beads that he works with.
    property bool hasChosenBeads: false
    /// A document that the library does not know yet, in place of docId.
    property var document
    // The user may only want to look at that document, which a file has.
    property bool isInFile: false
    readonly property alias openDocument: editor
    readonly property alias ai: workspace
    readonly property bool isReady: editor.state === OpenDocument.Ready
    readonly property bool isInUse: enabled && isReady
    readonly property string title: isReady ? editor.title : ""

    function changeTo(mode: string) {
        EditorPanels.openMode = mode
        openMode = mode
    }

    focus: true
    onIsInUseChanged: {
        if (isInUse) {
            ai.takePending()
            ColorChoice.document = editor
        }
    }

    OpenDocument {
        id: editor
        savesWhenLeft: page.openMode === "basic"
    }
    Guidelines { id: guidelines }
    AiWorkspace {
        id: workspace
        document: editor
        words: AiWords {}
        reference: AiReference {}
        onResultWanted: FloatingGuard.settle(editor.drawing, () =>
            Layers.open("Tessellane.Editor/AiResultDialog", {workspace}))
        onStopWanted: stopQuestion.ask()
    }
    StopQuestion {
        id: stopQuestion
        running: workspace.progress !== ""
        title: Texts.translate("voziruroInterruptTitle")
        message: Texts.translate("voziruroInterruptBody", {label: workspace.progress})
        confirmLabel: Texts.translate("voziruroCancelAndStart")
        onConfirmed: {
            workspace.giveUp()
            workspace.start()
        }
    }
    Timer { // the result comes when nobody is busy with anything else
        interval: 400
        repeat: true
        running: page.ai.isResultNew && page.isInUse && page.activeFocus
                 && !(page.Window.activeFocusItem instanceof TextInput) && !editor.drawing.selection.isFloating
        onTriggered: if (!page.ai.isUserDrawing()) page.ai.showResult()
    }

    Component.onCompleted: {
        EditorPanels.openMode = openMode // whoever opens the page may have chosen another one
        Tools.change({symmetryMode: "none"}) // it was meant for the last document
        document ? editor.openNew(document, isInFile) : editor.open(docId, hasChosenBeads)
    }

    Visit { action: "画布创作"; target: page.isReady ? editor.title : "自由绘制" }
    EditorShortcuts {
        id: editorShortcuts
        enabled: page.isReady
        document: editor
        guides: view.item?.guides ?? null
        offered: OfferedShortcuts.of(page.openMode)
    }

    Loader {
        id: view
        anchors.fill: parent
        enabled: page.isReady
        focus: page.isReady
        sourceComponent: page.openMode === "basic" ? basic : advanced
        onLoaded: Tools.showsViewControls = false // of the last editor

        Component {
            id: advanced

            EditorScreen {
                editor: page.openDocument
                ai: page.ai
                lines: guidelines
                keys: editorShortcuts.keys
                onModeWanted: mode => page.changeTo(mode)
            }
        }
        Component {
            id: basic

            BasicEditor {
                document: page.openDocument
                lines: guidelines
                keys: editorShortcuts.keys
                onModeWanted: mode => page.changeTo(mode)
            }
        }
    }
    Loader {
        anchors.fill: parent
        focus: active
        active: !page.isReady
        sourceComponent: editor.state === OpenDocument.Missing ? failed : loading

        Component {
            id: loading

            Rectangle {
                color: page.openMode === "basic" ? WorkspaceColors.pageBackground : AppColors.pageBackground
                ProgressRing { anchors.centerIn: parent; size: 40 }
            }
        }
        Component {
            id: failed

            RouteErrorPage { message: editor.failure }
        }
    }
}
