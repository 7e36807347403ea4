import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Reads the photo of a printed chart, shows what it found, and closes with the pattern, or with nothing.
Page {
    id: page

    // An ImageToPixelInput.
    required property var photo
    required property string name
    readonly property bool isReady: reader.isRead && !reader.reading.running && !reader.reading.failure
    readonly property bool isWide: width >= 900

    breadth: isWide ? Metrics.Whole : Metrics.Narrow
    title: Texts.translate("chartExtractTitle")
    Component.onCompleted: reader.open(photo)
    foot: PageFoot {
        height: page.isReady ? 72 : 0
        visible: page.isReady
        text: Texts.translate("imageToPixelImportShort")
        onClicked: Router.makeWay("editorDocument", () => page.leave(reader.handOver(page.name)))
    }

    ChartExtraction { id: reader }
    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: page.isReady ? read : reader.reading.failure ? failed : reading
    }
    Component {
        id: reading
        ChartExtractionProgressView { progress: reader.progress }
    }
    Component {
        id: failed
        ChartFailureView { extraction: reader }
    }
    Component {
        id: read

        FocusScope {
            Component {
                id: summary
                ChartSummary { extraction: reader }
            }
            ScrollingColumn {
                id: left
                width: 0.6 * parent.width
                height: parent.height
                visible: page.isWide
                margin: page.margin
                topPadding: 8
                bottomPadding: 24

                Loader {
                    width: parent.width
                    active: page.isWide
                    sourceComponent: summary
                }
            }
            Divider {
                x: left.width
                width: 1
                height: parent.height
                visible: page.isWide
            }
            ScrollingColumn {
                anchors.right: parent.right
                width: page.isWide ? parent.width - left.width : parent.width
                height: parent.height
                focus: true
                margin: page.margin
                topPadding: 8
                bottomPadding: 24
                spacing: 24

                Loader {
                    width: parent.width
                    active: !page.isWide
                    visible: active
                    sourceComponent: summary
                }
                ChartPalettePanel {
                    width: parent.width
                    extraction: reader
                }
            }
        }
    }
}
