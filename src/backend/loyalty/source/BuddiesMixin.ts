import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import type { RELATIONSHIP_TYPE } from '@/core/enums/loyalty';
import { buddiesQuery, buddyCreateMutation, buddyDestroyMutation } from './buddies.documents';

/** Requests the friends and family who share the member's benefits. Each mutation returns the whole list. */
export const BuddiesMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Buddies extends Parent {
    async getBuddies() {
      return { data: await this.authGraphQLRequest(buddiesQuery), query: buddiesQuery };
    }

    buddyCreate(email: string, relationshipType: RELATIONSHIP_TYPE) {
      return this.authGraphQLMutationRequest(buddyCreateMutation, { input: { email, relationshipType } });
    }

    buddyDestroy(email: string) {
      return this.authGraphQLMutationRequest(buddyDestroyMutation, { email });
    }
  };
