/*
 * Offers children, their levels, classes and relations as HTTP routes. Each handler starts from
 * the caller's own children, so asked ids that belong to others are left out without an error, and
 * answers follow the stored order of the children, not the order asked. The routes answer either
 * with a counted list or with a map from child id to value. Nothing is written here.
 */
import { presignedURL } from '../../core/presign';
import { listOf, serviceForm } from '../../core/query';
import type { App } from '../../core/types';
import { classes, levels } from '../../family';
import { childrenOf, ownChildren, relationsOfChild } from './relations';

/**
 * Cuts a level or class down to its id and label. Without a match the result is undefined, and
 * JSON then leaves out that child's key.
 */
const named = (all: { ID: number; label: string }[], id: number | null) => {
  const found = all.find(({ ID }) => ID === id);
  return found && { id: found.ID, label: found.label };
};

export function childServices(app: App) {
  app.get('/child/v1/find-all-children-by-parent', c => {
    const caller = c.get('caller');
    // The signed address depends on the request's origin, so it is added to the answer and not
    // kept in the child.
    const children = childrenOf(caller).map(child => ({
      ...serviceForm(child),
      image_key_presigned_url: presignedURL(caller.origin, child.imageKey),
    }));
    return c.json(listOf(children));
  });

  app.post('/child/v1/get-by-child-ids', async c => {
    const { childIds } = await c.req.json();
    return c.json(
      listOf(ownChildren(c.get('caller'), childIds).map(child => ({ child: serviceForm(child) }))),
    );
  });

  app.post('/child/v1/child-level/get-level-by-child-ids', async c => {
    const { childIds } = await c.req.json();
    // The id is made as in `levelOf`, child 1 at level 3 giving 103, so both doors name the same
    // row alike. The filter before it removes children without a level, which is what makes
    // `fkLevel!` hold.
    const rows = ownChildren(c.get('caller'), childIds)
      .filter(({ fkLevel }) => fkLevel)
      .map(({ ID, fkCentre, fkLevel }) => ({ id: ID * 100 + fkLevel!, fk_child: ID, fk_centre: fkCentre }));
    return c.json(listOf(rows));
  });

  app.post('/child/v1/child-level/get-child-level-at-by-child-ids', async c => {
    const { child_ids } = await c.req.json();
    // A child without a level gets no key in the map at all, so a reader has to expect missing
    // ids.
    const children = ownChildren(c.get('caller'), child_ids).filter(({ fkLevel }) => fkLevel);
    return c.json({
      data: Object.fromEntries(children.map(child => [child.ID, named(levels, child.fkLevel)])),
    });
  });

  app.post('/child/v1/child-class/get-child-class-at-by-child-ids', async c => {
    const { child_ids } = await c.req.json();
    const children = ownChildren(c.get('caller'), child_ids).filter(({ fkClass }) => fkClass);
    return c.json({
      data: Object.fromEntries(children.map(child => [child.ID, named(classes, child.fkClass)])),
    });
  });

  app.post('/user/v1/child-relations/get-by-child-ids', async c => {
    const caller = c.get('caller');
    const { child_ids } = await c.req.json();
    // Builds pairs of child id and value, the form that `Object.fromEntries` needs below.
    const relations = ownChildren(caller, child_ids).map(child => {
      // Both lists come from the same ties and so run in the same order. For user 101 and child 1
      // the relation id is 101001 and `fk_parent` is 1101, which is also the id in the parent
      // list.
      const ties = relationsOfChild(caller.data, child);
      return [
        child.ID,
        {
          child_relation: listOf(ties.map(({ ID, parent }) => ({ id: ID, fk_parent: parent.ID }))),
          parent: listOf(
            ties.map(({ parent: { ID, firstname, lastname, identificationNo } }) =>
              serviceForm({ ID, firstname, lastname, identificationNo }),
            ),
          ),
        },
      ];
    });
    return c.json({ data: Object.fromEntries(relations) });
  });
}
