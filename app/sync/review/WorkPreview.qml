import QtQuick
import Tessellane.Components
import Tessellane.Folders
import Tessellane.Sync

// One version of a work as large as there is room.
WorkTile {
    id: preview

    // The DocumentSummary of the work here.
    property var work
    // A ReviewRow.
    required property var row
    property bool isLocal: true

    symbol: version.item?.symbol ?? "devices"
    symbolSize: 48

    ZoomView {
        anchors.fill: parent
        visible: preview.symbol === ""
        text: preview.row.title

        Loader {
            id: version
            anchors.fill: parent
            active: !preview.isLocal || !!preview.work
            sourceComponent: preview.isLocal ? localVersion : cloudVersion
        }
    }
    Component {
        id: localVersion

        PictureView {
            readonly property string symbol: thumbnail.hasImage ? "" : "devices"

            image: thumbnail.image
            fit: PictureView.Contain
            smooth: false

            DocumentThumbnail { id: thumbnail; document: preview.work }
        }
    }
    Component {
        id: cloudVersion

        NetworkImageView {
            readonly property string symbol: cloud.loading || cloud.address !== "" ? ""
                : preview.row.syncId === "" ? "delete" : "cloud_off"

            address: cloud.address
            asUser: true
            content: cloud.content
            fit: PictureView.Contain
            smooth: false
            errorView: Icon {
                visible: !cloud.loading
                name: "broken_image"
                size: 48
                color: AppColors.textSecondary
            }

            CloudPicture {
                id: cloud
                syncId: preview.row.syncId
                contentHash: preview.row.contentHash
                known: preview.row.previewUrl
            }
            ProgressRing {
                anchors.centerIn: parent
                visible: cloud.loading
            }
        }
    }
}
