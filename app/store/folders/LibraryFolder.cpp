/*
 * Lists the icon names that folders may use and brings a folder's icon and parent id into one
 * form, so that equal folders compare as equal.
 */
#include "LibraryFolder.h"

const QStringList folderIconNames =
    QString("grid_view label category folder bookmark star favorite flag tag auto_awesome palette brush draw animation"
            " movie photo_camera image style filter color_lens person face groups child_care pets emoji_emotions"
            " emoji_objects smart_toy sports_martial_arts landscape nature local_florist forest water wb_sunny cloud"
            " terrain yard home apartment castle church cottage build architecture chair bed light directions_car"
            " flight directions_boat rocket motorcycle train pedal_bike restaurant local_cafe cake icecream")
        .split(' ');

LibraryFolder LibraryFolder::tidied() const
{
    LibraryFolder folder = *this;
    if (!folderIconNames.contains(folder.icon))
        folder.icon = "label";
    if (folder.parentId)
        folder.parentId = folder.parentId->trimmed();
    // Comes after trimming, so that a parent id of blanks alone also becomes absent, which is how
    // the top is stored.
    if (folder.parentId == QString())
        folder.parentId.reset();
    return folder;
}
